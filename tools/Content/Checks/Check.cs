namespace Clankdown.Tools;

/// <summary>Finds mistakes of one kind, and names each by file, line and field.</summary>
/// <param name="IsLast">It looks at what is made of all the rest, so it only runs if nothing else was found.</param>
sealed record Check(Func<DesignTables, IEnumerable<string>> Find, bool IsLast = false);
