namespace Clankdown.Compatibility;

/// <summary>The makers' sign before the title.</summary>
public sealed class LogoVideo : BaseScreen;
