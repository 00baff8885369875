namespace Clankdown.Game;

/// <summary>The makers' sign before the title.</summary>
public sealed class LogoVideo : BaseScreen;
