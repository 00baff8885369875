namespace Clankdown.Compatibility;

/// <summary>A menu from before this one.</summary>
public sealed class MainMenu : Component;
