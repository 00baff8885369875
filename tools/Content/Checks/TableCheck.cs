namespace Clankdown.Tools;

/// <summary>Checks that every field of the design tables is valid.</summary>
public static class TableCheck
{
    /// <summary>These need tables whose fields can be read, and whose rows can be found.</summary>
    static readonly Action<DesignTables>[] Checks =
    [
        NameCheck.Find,
        BalanceForms.FindLost,
        BalanceForms.FindEmpty,
        QuestCheck.Find,
        ChallengeCheck.Find,
        LadderCheck.Find,
        CountCheck.Find,
        EconomyCheck.Find,
        PictureCheck.Find,
        FrameCheck.Find,
        tables => new ClipEventCheck(tables, ContentFolder.Shipped).Find(),
    ];

    public static IEnumerable<string> Find(DesignTables tables)
    {
        List<string> mistakes = [.. FindFields(tables, new TableForms(tables).Design)];
        if (!tables.Mistakes.Any())
            NameCheck.FindRows(tables);
        if (!tables.Mistakes.Any())
            foreach (Action<DesignTables> find in Checks)
                try
                {
                    find(tables);
                }
                catch (Exception) when (tables.Mistakes.Any())
                {
                    // another check has already reported the cause
                }
        return mistakes.Concat(tables.Mistakes);
    }

    /// <summary>The same for the tables in other folders, from which no data files are generated.</summary>
    public static IEnumerable<string> FindInOthers(DesignTables tables) =>
        FindFields(tables, new TableForms(tables).Others).ToArray().Concat(tables.Mistakes);

    static IEnumerable<string> FindFields(DesignTables tables, Dictionary<string, (TableForms.Kind Kind, string Columns)[]> forms)
    {
        foreach (var (name, columns) in forms)
        {
            DataFile table = tables.Open(name);
            foreach (var (kind, fields) in columns)
                foreach (string field in fields.Split(' '))
                    if (!table.Fields.Contains(field))
                        yield return $"{table.Name}:1: the column \"{field}\" is missing";
                    else
                        foreach (Row row in table.Rows)
                            kind(row, field);
            foreach (string field in table.Fields.Except(columns.SelectMany(column => column.Columns.Split(' '))).Where(field => field is not ['#', ..]))
                yield return $"{table.Name}:1: nothing reads the column \"{field}\". A remark begins with #;"
                    + " what the game shall read is named in tools/Content/Tables/TableForms.cs, and passed on in tools/Content/Writing";
        }
    }
}
