namespace Clankdown.Tools;

/// <summary>Whether every field of the design tables can be used at all.</summary>
public static class TableCheck
{
    /// <summary>These need tables whose fields can be read, and whose rows can be found.</summary>
    static readonly Action<DesignTables>[] Checks =
    [
        NameCheck.Find,
        QuestCheck.Find,
        ChallengeCheck.Find,
        CountCheck.Find,
        EconomyCheck.Find,
        PictureCheck.Find,
        FrameCheck.Find,
        tables => new ClipEventCheck(tables, ContentFolder.Shipped).Find(),
    ];

    public static IEnumerable<string> Find(DesignTables tables)
    {
        foreach (var (name, columns) in TableForms.All)
        {
            DataFile table = tables.Open(name);
            foreach (var (kind, fields) in columns)
                foreach (string field in fields.Split(' '))
                    if (!table.Fields.Contains(field))
                        yield return $"{table.Name}:1: the column \"{field}\" is missing";
                    else
                        foreach (Row row in table.Rows)
                            kind(row, field);
        }
        if (!tables.Mistakes.Any())
            NameCheck.FindRows(tables);
        if (!tables.Mistakes.Any())
            foreach (Action<DesignTables> find in Checks)
                find(tables);
        foreach (string mistake in tables.Mistakes)
            yield return mistake;
    }
}
