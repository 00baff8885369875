namespace Clankdown.Game;

/// <summary>Batteries of the team.</summary>
public sealed class RechargeRobotScreen : LaterScreen;
