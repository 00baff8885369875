namespace Clankdown.Game;

/// <summary>What each day brings.</summary>
public sealed class DailyRewardScreen : LaterScreen;
