namespace Clankdown.Rules;

/// <content>How an achievement reacts to reports from the game.</content>
public sealed partial class Achievement
{
    const string Page = "/zax/facebook/achievement.php?name=";

    ACHIEVEMENTS Mission => (ACHIEVEMENTS)missionId;

    /// <summary>Whether more than its figure decides.</summary>
    internal bool HasRule => Rules.ContainsKey(Mission);

    /// <summary>Stores the figure, unless the achievement counts by itself.</summary>
    public void SetProgress(int progress)
    {
        if (!HasRule)
            curPrgress = progress;
    }

    /// <summary>A report counts for each level that it is enough for.</summary>
    /// <returns>Whether a new level was reached.</returns>
    public bool UpdateAchievementInfoWRTProgress(Report told)
    {
        int before = curlevel;
        SetProgress(told.Figure);
        while (curlevel < Last && IsNextReached(told))
            curlevel++;
        if (curlevel != before)
        {
            if (pendingReward == None)
                pendingReward = before + 1;
            TellReached();
        }
        levelCompletion = curlevel >= Last ? 100 : ShareOfNext;
        achievementUpdated?.Invoke(Mission);
        SaveToPrefs();
        return curlevel != before;
    }

    /// <summary>Counts a new level, and notifies the player if that is allowed now.</summary>
    public static void AchievementUnlocked(string id, int curlvl)
    {
        Analytics.Send("Achievement_Unlock", id);
        VisitorsBook.Share("reach", "achievement", $"{Page}{id}_{(LEVEL)curlvl}");
    }

    float ShareOfNext => Target >= 1 ? curPrgress * 100f / Target : 0;

    bool IsNextReached(Report told)
    {
        if (!Rules.TryGetValue(Mission, out var isMet))
            return curPrgress >= Target;
        if (!isMet(this, told))
            return false;

        curPrgress = 0;
        return true;
    }

    void TellReached()
    {
        AchievementsController.Remember(Mission);
        if (missionAccomplished is { } listeners)
        {
            listeners(Mission);
            AchievementUnlocked(name, curlevel);
        }
    }
}
