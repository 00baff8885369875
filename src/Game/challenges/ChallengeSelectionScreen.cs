namespace Clankdown.Game;

/// <summary>The challenges of one kind.</summary>
public sealed class ChallengeSelectionScreen : LaterScreen;
