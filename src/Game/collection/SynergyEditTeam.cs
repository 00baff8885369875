namespace Clankdown.Game;

/// <summary>Teams of robots that get on.</summary>
public sealed class SynergyEditTeam : LaterScreen;
