namespace Clankdown.Tools;

/// <summary>Something that the tool can do. It answers what is wrong, best as "file:line: field: what and how to write it"; nothing: all is well.</summary>
public sealed record Command(string Name, string Arguments, string Help, Func<string[], IEnumerable<string>> Run);
