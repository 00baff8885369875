namespace Clankdown.Tools;

/// <summary>A command of the tool. It returns what is wrong, best as "file:line: field: what and how to write it"; nothing if all is well.</summary>
public sealed record Command(string Name, string Arguments, string Help, Func<string[], IEnumerable<string>> Run);
