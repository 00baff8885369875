namespace Clankdown.Game;

/// <summary>All synergies.</summary>
public sealed class SynergyScreen : LaterScreen;
