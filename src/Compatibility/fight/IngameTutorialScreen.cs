namespace Clankdown.Compatibility;

/// <summary>A place for lessons in the fight; it only stands there.</summary>
public sealed class IngameTutorialScreen : BaseScreen, IScreen;
