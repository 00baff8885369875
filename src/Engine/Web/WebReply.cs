namespace Clankdown.Engine;

public sealed record WebReply(int Status, IReadOnlyDictionary<string, string> Headers, byte[]? Body, string? Error);
