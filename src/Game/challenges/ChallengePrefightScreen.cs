namespace Clankdown.Game;

/// <summary>Both teams before a fight of a challenge.</summary>
public sealed class ChallengePrefightScreen : LaterScreen;
