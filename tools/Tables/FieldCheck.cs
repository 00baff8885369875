namespace Clankdown.Tools;

/// <summary>Checks each field of the tables by itself, and whether the rows are there that the game looks up.</summary>
static class FieldCheck
{
    /// <summary>By which columns a row is looked up, where no other check finds a second one: the game would never read it.</summary>
    static readonly Dictionary<string, string[]> Keys = new()
    {
        ["balance"] = ["name"],
        ["packs"] = ["pack", "set"],
        ["special_unlocks"] = ["special", "grade"],
        ["specials"] = ["special", "level"],
        ["scoreboards"] = ["board"],
        ["fight_rewards"] = ["reward"],     // saved games remember by it what was paid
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

    public static IEnumerable<string> FindLost(DesignTables tables, Dictionary<string, (TableForms.Kind Kind, string Columns)[]> forms) =>
        from form in forms
        from column in form.Value.SelectMany(kind => kind.Columns.Split(' '))
        where !tables.Open(form.Key).Fields.Contains(column)
        select $"{tables.Open(form.Key).Name}:1: the column \"{column}\" is missing";

    /// <summary>The rows report what is wrong.</summary>
    public static void CheckFields(DesignTables tables, Dictionary<string, (TableForms.Kind Kind, string Columns)[]> forms)
    {
        foreach (var (name, columns) in forms)
            foreach (var (kind, fields) in columns)
                foreach (string field in fields.Split(' ').Intersect(tables.Open(name).Fields))
                    foreach (Row row in tables[name])
                        kind(row, field);
    }

    /// <summary>Columns that nothing reads, and rows behind another one for the same.</summary>
    public static IEnumerable<string> FindUnread(DesignTables tables, Dictionary<string, (TableForms.Kind Kind, string Columns)[]> forms)
    {
        foreach (var (name, columns) in forms)
        {
            DataFile table = tables.Open(name);
            foreach (string field in table.Fields.Except(columns.SelectMany(column => column.Columns.Split(' '))).Where(field => field is not ['#', ..]))
                yield return $"{table.Name}:1: nothing reads the column \"{field}\". A remark begins with #;"
                    + " what the game shall read is named in tools/Tables/TableForms.cs, and passed on in tools/Tables/Writing";
            if (Keys.TryGetValue(name, out string[]? key))
                foreach (Row[] twice in table.Rows.GroupBy(row => string.Join(',', key.Select(field => row[field])), (_, rows) => rows.ToArray()).Where(rows => rows.Length > 1))
                    yield return $"{table.Name}:{twice[1].Line}: line {twice[0].Line} already has the same {string.Join(", ", key)}";
        }
    }
}
