namespace Clankdown.Game;

/// <summary>A new robot steps into the light.</summary>
public sealed class ShowCaseScreen : LaterScreen;
