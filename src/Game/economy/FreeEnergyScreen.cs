namespace Clankdown.Game;

/// <summary>Energy units for nothing.</summary>
public sealed class FreeEnergyScreen : LaterScreen;
