namespace Clankdown.Compatibility;

/// <summary>A ribbon that its node leaves behind while this is enabled.</summary>
public sealed class Trail : Component;
