namespace Clankdown.Compatibility;

/// <summary>Marks a sprite that comes and goes.</summary>
public sealed class FadeSpriteObjectInOut : Component;
