namespace Clankdown.Game;

/// <summary>Energy units for sale.</summary>
public sealed class EnergyBuyScreen : LaterScreen;
