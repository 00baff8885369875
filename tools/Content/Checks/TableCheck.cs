namespace Clankdown.Tools;

/// <summary>Checks that the game can read every field of the design tables, and that everything exists to which they refer.</summary>
public static class TableCheck
{
    const int LeastName = 4;            // letters: shorter names may be a part of other words

    /// <summary>Checks that need complete columns.</summary>
    static readonly Action<DesignTables>[] Checks =
    [
        NameCheck.Find,
        CountCheck.Find,
        EconomyCheck.Find,
        PictureCheck.Find,
        FrameCheck.Find,
        tables => new ClipEventCheck(tables, ContentFolder.Shipped).Find(),
    ];

    /// <summary>Finds all mistakes, except those that are a consequence of others.</summary>
    public static IEnumerable<string> Find(DesignTables tables)
    {
        var schema = new TableSchema(tables).Design;
        string[] fields = [.. FieldCheck.FindUnreadable(tables), .. FieldCheck.FindUnused(tables, schema)];
        if (FieldCheck.FindMissing(tables, schema).Any())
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

    /// <summary>Finds missing columns and fields. All other mistakes may follow from them.</summary>
    public static IEnumerable<string> FindMissing(DesignTables tables)
    {
        TableSchema schema = new(tables);
        return FieldCheck.FindMissing(tables, schema.Design).Concat(FieldCheck.FindMissing(tables, schema.Others));
    }

    /// <summary>Whether a mistake is in the same line as another one, or contains the same wrong name.</summary>
    static bool Follows(string mistake, string other) =>
        mistake.StartsWith(other[..(other.IndexOf(": ", StringComparison.Ordinal) + 1)], StringComparison.Ordinal)
        || other.Split('"') is [_, { Length: >= LeastName } name, ..] && mistake.Contains(name, StringComparison.Ordinal);

    /// <summary>The same for the tables in other folders.</summary>
    public static IEnumerable<string> FindInOthers(DesignTables tables)
    {
        var schema = new TableSchema(tables).Others;
        FieldCheck.CheckFields(tables, schema);
        return [.. FieldCheck.FindMissing(tables, schema), .. FieldCheck.FindUnused(tables, schema), .. schema.Keys.SelectMany(name => tables.Open(name).Mistakes)];
    }
}
