namespace Clankdown.Engine;

/// <summary>A ribbon that its node draws behind itself while this is on.</summary>
public sealed class Trail : Component;
