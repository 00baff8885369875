namespace Clankdown.Tools;

/// <summary>A command of the tool.</summary>
/// <param name="Run">Returns the mistakes that it has found, as "file:line: field: what is wrong (what to write)".</param>
public sealed record Command(string Name, string Arguments, string Help, Func<string[], IEnumerable<string>> Run);
