namespace Clankdown.Engine;

/// <summary>The answer to a request. <see cref="Body"/> is null and <see cref="Error"/> set if it failed; Status is 0 if there was no answer.</summary>
public sealed record WebReply(int Status, IReadOnlyDictionary<string, string> Headers, byte[]? Body, string? Error);
