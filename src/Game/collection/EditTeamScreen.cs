namespace Clankdown.Game;

/// <summary>The three robots that fight.</summary>
public sealed class EditTeamScreen : LaterScreen;
