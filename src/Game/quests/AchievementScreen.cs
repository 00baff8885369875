namespace Clankdown.Game;

/// <summary>All achievements and their rewards.</summary>
public sealed class AchievementScreen : LaterScreen;
