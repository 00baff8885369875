namespace Clankdown.Game;

/// <summary>A foreman speaks, over any screen.</summary>
public sealed class TierTauntScreen : LaterScreen;
