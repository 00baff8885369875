namespace Clankdown.Game;

/// <summary>Achievements of the last fight.</summary>
public sealed class AchievementUnlockScreen : LaterScreen;
