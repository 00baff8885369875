namespace Clankdown.Compatibility;

/// <summary>A panel without behaviour of its own.</summary>
public sealed class GenericPanelScreen : PopupMessageScreen, IScreen;
