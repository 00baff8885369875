namespace Clankdown.Game;

/// <summary>The nine works as a row of cards.</summary>
public sealed class TierSelectScreen : LaterScreen;
