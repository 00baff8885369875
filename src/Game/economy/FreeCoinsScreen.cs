namespace Clankdown.Game;

/// <summary>Gold points for nothing.</summary>
public sealed class FreeCoinsScreen : LaterScreen;
