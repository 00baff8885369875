namespace Clankdown.Game;

/// <summary>The synergies of one robot.</summary>
public sealed class OwnRobotSynergyScreen : LaterScreen;
