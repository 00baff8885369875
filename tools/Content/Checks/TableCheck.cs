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
        PostCheck.Find,
        FrameCheck.Find,
        tables => new ClipEventCheck(tables, ContentFolder.Shipped).Find(),
    ];

    /// <summary>Finds all mistakes, except those that are a consequence of others.</summary>
    public static IEnumerable<string> Find(DesignTables tables)
    {
        IReadOnlyList<string> unreadable = TableReading.Find(tables);
        foreach (Action<DesignTables> find in Checks)
            try
            {
                find(tables);
            }
            catch (Exception) when (tables.Mistakes.Any())
            {
                // another check has already reported the cause
            }
        return unreadable.Concat(tables.Mistakes.Except(unreadable).Where(mistake => !unreadable.Any(first => Follows(mistake, first))));
    }

    /// <summary>Whether a mistake is in the same line as another one, or contains the same wrong name.</summary>
    static bool Follows(string mistake, string other) =>
        mistake.StartsWith(other[..(other.IndexOf(": ", StringComparison.Ordinal) + 1)], StringComparison.Ordinal)
        || other.Split('"') is [_, { Length: >= LeastName } name, ..] && mistake.Contains(name, StringComparison.Ordinal);
}
