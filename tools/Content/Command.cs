namespace Clankdown.Tools;

/// <summary>A command of the tool.</summary>
/// <param name="Run">Returns what is wrong, best as "file:line: field: what and how to write it"; nothing if all is well.</param>
public sealed record Command(string Name, string Arguments, string Help, Func<string[], IEnumerable<string>> Run);
