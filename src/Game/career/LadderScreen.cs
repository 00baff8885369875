namespace Clankdown.Game;

/// <summary>The ladders of one works.</summary>
public sealed class LadderScreen : LaterScreen;
