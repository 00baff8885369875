namespace Clankdown.Compatibility;

/// <summary>Marks a button that once glowed of itself.</summary>
public sealed class GlowingButton : Component;
