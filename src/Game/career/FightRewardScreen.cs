namespace Clankdown.Game;

/// <summary>What a won fight paid.</summary>
public sealed class FightRewardScreen : LaterScreen;
