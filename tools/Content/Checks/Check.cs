namespace Clankdown.Tools;

/// <summary>A check: finds mistakes of one kind, and reports each by file, line and field.</summary>
/// <param name="IsLast">It looks at the result of everything else, so it only runs if there are no other mistakes.</param>
sealed record Check(Func<DesignTables, IEnumerable<string>> Find, bool IsLast = false);
