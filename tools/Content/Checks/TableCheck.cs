namespace Clankdown.Tools;

/// <summary>Checks that the game can read every field of the design tables, and that everything exists to which they refer.</summary>
public static class TableCheck
{
    const int LeastName = 4;            // letters: shorter names may be a part of other words

    /// <summary>Checks that need complete columns.</summary>
    static readonly Action[] Checks =
    [
        NameCheck.Find,
        CountCheck.Find,
        EconomyCheck.Find,
        PictureCheck.Find,
        PostCheck.Find,
        FrameCheck.Find,
        () => new ClipEventCheck().Find(),
    ];

    /// <summary>Finds all mistakes, except those that are a consequence of others.</summary>
    public static IEnumerable<string> Find()
    {
        using HeadlessHost host = new();
        using App game = new(host);
        TableReading.Run();
        string[] unreadable = [.. host.Errors.Distinct()];
        foreach (Action find in Checks)
            try
            {
                find();
            }
            catch (Exception) when (host.Errors.Count > 0)
            {
                // another check has already reported the cause
            }
        return [.. unreadable, .. host.Errors.Except(unreadable).Where(mistake => !unreadable.Any(first => Follows(mistake, first)))];
    }

    /// <summary>Whether a mistake is in the same line as another one, or contains the same wrong name.</summary>
    static bool Follows(string mistake, string other) =>
        mistake.StartsWith(other[..(other.IndexOf(": ", StringComparison.Ordinal) + 1)], StringComparison.Ordinal)
        || other.Split('"') is [_, { Length: >= LeastName } name, ..] && mistake.Contains(name, StringComparison.Ordinal);
}
