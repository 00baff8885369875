namespace Clankdown.Tools;

/// <summary>Checks that the game can read every field of the design tables, and finds all that they name.</summary>
public static class TableCheck
{
    const int LeastName = 4;            // letters: shorter ones stand in others

    /// <summary>These need tables whose columns are there, and whose rows can be found.</summary>
    static readonly Action<DesignTables>[] Checks =
    [
        NameCheck.Find,
        BalanceForms.FindLost,
        BalanceForms.FindEmpty,
        CountCheck.Find,
        EconomyCheck.Find,
        PictureCheck.Find,
        FrameCheck.Find,
        tables => new ClipEventCheck(tables, ContentFolder.Shipped).Find(),
    ];

    /// <summary>By which columns a row is looked up, where no other check finds a second one: the game would never read it.</summary>
    static readonly Dictionary<string, string[]> Keys = new()
    {
        ["scoreboards"] = ["board"],
        ["mind_choices"] = ["mind", "when", "temper"],
        ["clips/portraits"] = ["robot"],
        ["portraits/faces"] = ["robot"],
        ["services/countries"] = ["code"],
        ["services/currencies"] = ["country"],
        ["services/visitors"] = ["robot"],
        ["sounds/groups"] = ["group"],
    };

    /// <summary>What the game could not read: until it is corrected, no data is written from its table.</summary>
    public static IReadOnlyList<string> FindUnreadable(DesignTables tables)
    {
        var forms = new TableForms(tables).Design;
        CheckFields(tables, forms);
        NameCheck.FindRows(tables);
        QuestCheck.Find(tables);
        return [.. FindLost(tables, forms), .. tables.Mistakes.Distinct()];
    }

    /// <summary>One mistake does not hide the others, but what follows from it is left out.</summary>
    public static IEnumerable<string> Find(DesignTables tables)
    {
        var forms = new TableForms(tables).Design;
        string[] fields = [.. FindUnreadable(tables), .. FindUnread(tables, forms)];
        if (FindLost(tables, forms).Any())
            return fields;

        foreach (Action<DesignTables> find in Checks)
            try
            {
                find(tables);
            }
            catch (Exception) when (tables.Mistakes.Any())
            {
                // another check has already reported the cause
            }
        return fields.Concat(tables.Mistakes.Except(fields).Where(mistake => !fields.Any(field => Follows(mistake, field))));
    }

    /// <summary>Whether a mistake stands in the same line as another one, or tells of the same wrong name.</summary>
    static bool Follows(string mistake, string other) =>
        mistake.StartsWith(other[..(other.IndexOf(": ", StringComparison.Ordinal) + 1)], StringComparison.Ordinal)
        || other.Split('"') is [_, { Length: >= LeastName } name, ..] && mistake.Contains(name, StringComparison.Ordinal);

    /// <summary>The same for the tables in other folders, from which no data files are generated.</summary>
    public static IEnumerable<string> FindInOthers(DesignTables tables)
    {
        var forms = new TableForms(tables).Others;
        CheckFields(tables, forms);
        return [.. FindLost(tables, forms), .. FindUnread(tables, forms), .. tables.Mistakes];
    }

    static IEnumerable<string> FindLost(DesignTables tables, Dictionary<string, (TableForms.Kind Kind, string Columns)[]> forms) =>
        from form in forms
        from column in form.Value.SelectMany(kind => kind.Columns.Split(' '))
        where !tables.Open(form.Key).Fields.Contains(column)
        select $"{tables.Open(form.Key).Name}:1: the column \"{column}\" is missing";

    /// <summary>The rows report what is wrong.</summary>
    static void CheckFields(DesignTables tables, Dictionary<string, (TableForms.Kind Kind, string Columns)[]> forms)
    {
        foreach (var (name, columns) in forms)
            foreach (var (kind, fields) in columns)
                foreach (string field in fields.Split(' ').Intersect(tables.Open(name).Fields))
                    foreach (Row row in tables[name])
                        kind(row, field);
    }

    /// <summary>Columns that nothing reads, and rows behind another one for the same.</summary>
    static IEnumerable<string> FindUnread(DesignTables tables, Dictionary<string, (TableForms.Kind Kind, string Columns)[]> forms)
    {
        foreach (var (name, columns) in forms)
        {
            DataFile table = tables.Open(name);
            foreach (string field in table.Fields.Except(columns.SelectMany(column => column.Columns.Split(' '))).Where(field => field is not ['#', ..]))
                yield return $"{table.Name}:1: nothing reads the column \"{field}\". A remark begins with #;"
                    + " what the game shall read is named in tools/Content/Tables/TableForms.cs, and passed on in tools/Content/Writing";
            if (Keys.TryGetValue(name, out string[]? key))
                foreach (Row[] twice in table.Rows.GroupBy(row => string.Join(',', key.Select(field => row[field])), (_, rows) => rows.ToArray()).Where(rows => rows.Length > 1))
                    yield return $"{table.Name}:{twice[1].Line}: line {twice[0].Line} already has the same {string.Join(", ", key)}";
        }
    }
}
