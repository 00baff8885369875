namespace Clankdown.Rules;

/// <summary>The game service: achievements and best scores, kept in the player's profile.</summary>
public static class GameCenter
{
    const double Earned = 100;

    /// <summary>Signs the player in, as far as it can without asking.</summary>
    public static void Authenticate() => GameProfile.SignIn(ProcessAuthentication);

    /// <summary>Takes the answer to a sign-in. After a mistake of the service itself it is asked once more.</summary>
    public static void ProcessAuthentication(SignInStatus status)
    {
        if (status == SignInStatus.Success)
            AutoSync();
        else if (status == SignInStatus.InternalError && App.State<Data>().Retries++ == 0)
            Authenticate();
    }

    public static bool IsUserLoggedIn() => GameProfile.IsSignedIn;

    /// <summary>Reports progress. Only what is complete counts.</summary>
    public static void ReportProgress(string? achievementId, double progress)
    {
        if (achievementId != null && progress >= Earned && GameProfile.Earn(achievementId))
            Announce(achievementId);
    }

    /// <summary>The next level of an achievement need not be a secret any more.</summary>
    public static void UnhideAchievement(string? id)
    {
        if (id != null)
            GameProfile.Reveal(id);
    }

    public static void ReportScore(string leaderboardId, long score) => GameProfile.Score(leaderboardId, score);

    /// <summary>Levels that were reached before, or passed with a higher one.</summary>
    public static void AutoSync()
    {
        using IDisposable one = Prefs.Together();
        foreach (Achievement achievement in AchievementsController.achievements)
            for (int level = 0; level <= Math.Min(achievement.curlevel + 1, Achievement.Levels - 1); level++)
                if (AchievementsController.PlatformId(achievement.missionId, level) is not { } id)
                    continue;
                else if (level <= achievement.curlevel)
                    GameProfile.Earn(id);
                else
                    GameProfile.Reveal(id);
    }

    static void Announce(string id)
    {
        if (AchievementsController.TitleOf(id) is { } title)
            Notices.Earned?.Invoke(title);
    }

    sealed class Data
    {
        public int Retries;
    }
}
