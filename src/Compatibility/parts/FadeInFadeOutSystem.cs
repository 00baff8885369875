namespace Clankdown.Compatibility;

/// <summary>Marks something that fades in and out as a whole.</summary>
public sealed class FadeInFadeOutSystem : Component;
