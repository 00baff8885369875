namespace Clankdown.Rules;

/// <summary>Achievements and leaderboards (high scores), stored in the player's profile.</summary>
public static class GameCenter
{
    const double Earned = 100;

    /// <summary>Signs the player in.</summary>
    public static void Authenticate()
    {
        GameProfile.SignIn();
        AutoSync();
    }

    public static bool IsUserLoggedIn() => GameProfile.IsSignedIn;

    /// <summary>Reports progress. Only complete achievements count.</summary>
    public static void ReportProgress(string? achievementId, double progress)
    {
        if (achievementId != null && progress >= Earned && GameProfile.Earn(achievementId))
            Announce(achievementId);
    }

    /// <summary>Reveals the next level of an achievement.</summary>
    public static void UnhideAchievement(string? id)
    {
        if (id != null)
            GameProfile.Reveal(id);
    }

    public static void ReportScore(string leaderboardId, long score) => GameProfile.Score(leaderboardId, score);

    /// <summary>Reports all levels that were reached before, and reveals the next one of each achievement.</summary>
    public static void AutoSync()
    {
        using IDisposable one = Prefs.Together();
        foreach (Achievement achievement in AchievementsController.achievements)
        {
            int next = achievement.curlevel + 1;
            for (int level = 0; level < next; level++)
                if (AchievementsController.PlatformId(achievement.missionId, level) is { } earned)
                    GameProfile.Earn(earned);
            if (next < Achievement.Levels)
                UnhideAchievement(AchievementsController.PlatformId(achievement.missionId, next));
        }
    }

    static void Announce(string id)
    {
        if (AchievementsController.TitleOf(id) is { } title)
            Notices.Earned?.Invoke(title);
    }
}
