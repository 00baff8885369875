namespace Clankdown.Game;

/// <content>Further questions, and ways back to the beginning.</content>
public static partial class AchievementsController
{
    public static int GetRecentMissionsAccomplished() => recentAchievementsAccomplished.Count;

    public static void ClearRecentMissionsAccomplished() => recentAchievementsAccomplished.Clear();

    public static bool IsMissionCompleted(ACHIEVEMENTS achievement) =>
        GetAchievementInfo(achievement) is { pendingReward: -1, curlevel: Achievement.Levels - 1 };

    /// <summary>Forgets what is stored; what is loaded goes on.</summary>
    public static void ClearPrevMissions() => achievements.ForEach(achievement => achievement.DeleteFromPrefs());

    /// <summary>Forgets what is loaded; what is stored comes back with the next start.</summary>
    public static void ResetAllMissions()
    {
        foreach (Achievement achievement in achievements)
            (achievement.curlevel, achievement.curPrgress, achievement.levelCompletion, achievement.pendingReward) = (-1, 0, 0, -1);
        ClearRecentMissionsAccomplished();
    }

    /// <summary>The game's own part of it needs no end.</summary>
    public static void ClearInstance() { }
}
