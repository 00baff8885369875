namespace Clankdown.Game;

/// <summary>A works is lit: the next one opens.</summary>
public sealed class TierUnlockScreen : LaterScreen;
