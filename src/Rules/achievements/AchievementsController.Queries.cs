namespace Clankdown.Game;

/// <content>Further questions, and ways back to the beginning.</content>
public static partial class AchievementsController
{
    public static void ClearRecentMissionsAccomplished() => recentAchievementsAccomplished.Clear();

    /// <summary>The game's own part of it needs no end.</summary>
    public static void ClearInstance() { }
}
