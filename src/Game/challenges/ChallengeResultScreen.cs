namespace Clankdown.Game;

/// <summary>What a challenge paid.</summary>
public sealed class ChallengeResultScreen : LaterScreen;
