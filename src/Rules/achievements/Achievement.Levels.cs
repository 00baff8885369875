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
        Rule? rule = Rules.GetValueOrDefault(Mission);
        if (rule == null || rule.KeepsFigure)
            curPrgress = progress;
    }

    /// <returns>Whether a new level was reached.</returns>
    public bool UpdateAchievementInfoWRTProgress(Report told)
    {
        int before = curlevel;
        SetProgress(told.Figure);
        if (curlevel < Last)
        {
            if (HasRule)
                TryNext(Rules[Mission], told);
            else
                RaiseTo(Array.FindLastIndex(levelTargets, target => curPrgress >= target));
        }
        if (curlevel != before && pendingReward == None)
            pendingReward = before + 1;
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

    void TryNext(Rule rule, Report told)
    {
        if (rule.IsMet(this, told))
        {
            if (rule.Remembers?.Invoke(this) != true)
                curPrgress = 0;
            RaiseTo(curlevel + 1);
        }
        else if (rule.ForgetsMiss)
            curPrgress = 0;
    }

    void RaiseTo(int level)
    {
        if (level <= curlevel)
            return;

        curlevel = level;
        AchievementsController.Remember(Mission);
        if (missionAccomplished is { } listeners)
        {
            listeners(Mission);
            AchievementUnlocked(name, curlevel);
        }
    }
}
