namespace Clankdown.Compatibility;

/// <summary>Marks a button that glows.</summary>
public sealed class GlowButton : Component;
