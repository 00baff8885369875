namespace Clankdown.Compatibility;

/// <summary>Marks what comes and goes as a whole.</summary>
public sealed class FadeInFadeOutSystem : Component;
