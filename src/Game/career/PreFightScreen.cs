namespace Clankdown.Game;

/// <summary>Both teams before a fight.</summary>
public sealed class PreFightScreen : LaterScreen;
