namespace Clankdown.Rules;

/// <summary>Moves the career on after a won fight: to the next fight, ladder or works. Positions start at 0.</summary>
public static class CareerAdvance
{
    const int BossesInGroup = 3;

    static PlayerGameData Saved => PlayerGameData.Instance;
    static GameProgressionController Career => GameProgressionController.Instance;

    public static void AfterWin()
    {
        EvaluateAchievement();
        CheckForNewDifferentFights();
        UpdateGameProgression();
    }

    /// <summary>Reports how much health each robot has left, for the achievement about close fights.</summary>
    public static void EvaluateAchievement()
    {
        string health = string.Join('$', FightAnalysisData.Instance.Players.Select(robot => robot.HealthShare));
        StatsData.Instance.AchievementWithLevelID(ACHIEVEMENTS.Cutting_it_Close, 1, health, -1);
    }

    /// <summary>Counts the fights won for the first time, which is only possible on the newest ladder.</summary>
    public static void CheckForNewDifferentFights()
    {
        if (Saved.m_MaxTierCompleted == Saved.m_PlayingTier)         // the end of the career: its last ladder stays the newest
            return;
        if (Saved.m_UnlockedTier != Saved.m_PlayingTier || Saved.m_UnlockedLadder != Saved.m_PlayingLadder
            || Saved.m_LastFightOfLastUnlockedLaddder != Saved.m_CurrentFight)
            return;

        StatsData.Instance.m_WonDifferentFight++;
        Saved.m_LastFightOfLastUnlockedLaddder = IsLastFight ? 0 : Saved.m_LastFightOfLastUnlockedLaddder + 1;
    }

    public static void UpdateGameProgression()
    {
        RememberWin(Saved.m_PlayingTier, Saved.m_PlayingLadder, Saved.m_CurrentFight);
        TellCompletion();
        StepOn();
        UnlockTier();
        Prefs.Set("MaxProgressionAttain", $"{Saved.m_UnlockedTier}_{Saved.m_UnlockedLadder}_{Saved.m_LastFightOfLastUnlockedLaddder}");       // for older versions
        UpdateTierCompleteAchievement(Saved.m_MaxTierCompleted);
        if (Saved.m_UnlockedTier == Saved.m_PlayingTier)
            Saved.m_UnlockedLadder = Math.Max(Saved.m_UnlockedLadder, Saved.m_PlayingLadder);

        string team = string.Join('$', Garage.Instance.Team.Select(robot => robot.m_strRobotName));
        StatsData.Instance.AchievementWithLevelID(ACHIEVEMENTS.Robots_of_a_Feather, 1, team, -1);
        ThisFight.IsFirst = false;
        Saved.SaveToPrefs();
    }

    /// <summary>Beaten foremen count in three groups of three works.</summary>
    public static void UpdateTierCompleteAchievement(int tier)
    {
        StatsData stats = StatsData.Instance;
        int beaten = tier % BossesInGroup + 1;
        switch (tier)
        {
            case 0 or 1 or 2:
                stats.m_DefeatBoss_1_to_3 = beaten;
                stats.AchievementDefeatBoss_1_to_3();
                break;
            case 3 or 4 or 5:
                stats.m_DefeatBoss_4_to_6 = beaten;
                stats.AchievementDefeatBoss_4_to_6();
                break;
            case 6 or 7 or 8:
                stats.m_DefeatBoss_7_to_9 = beaten;
                stats.AchievementDefeatBoss_7_to_9();
                break;
        }
    }

    /// <summary>Remembers for the menu which fight was won, what that completes, and its rewards.</summary>
    internal static void RememberWin(int tier, int ladder, int fight)
    {
        LastFight.Tier = tier;
        LastFight.Ladder = ladder;
        LastFight.Number = fight;
        LastFight.End = TierDataLoader.GetLadder(tier, ladder).m_iNoOfFights != fight + 1 ? eFightEndStatus.FIGHT_COMPLETED
            : TierDataLoader.GetTier(tier).m_iNoOfLadders != ladder + 1 ? eFightEndStatus.LADDER_COMPLETED
            : eFightEndStatus.TIER_COMPLETED;

        FightRewardSystem rewards = FightRewardSystem.Instance;
        rewards.PopulateAllCatageryRewardList(tier, ladder, fight);
        rewards.m_eCurrentRewardType = rewards.isThereAnyRewardForThisCatagery(eFightRewardCatagery.FightReward)
            ? eFightRewardCatagery.FightReward : eFightRewardCatagery.None;
    }

    static bool IsLastFight => Career.GetCurrentLaddetData().m_iNoOfFights == Saved.m_CurrentFight + 1;

    static void StepOn()
    {
        switch (LastFight.End)
        {
            case eFightEndStatus.FIGHT_COMPLETED:
                Saved.m_CurrentFight++;
                break;
            case eFightEndStatus.LADDER_COMPLETED:
                (Saved.m_PlayingLadder, Saved.m_CurrentFight) = (Saved.m_PlayingLadder + 1, 0);
                break;
            case eFightEndStatus.TIER_COMPLETED:
                (Saved.m_PlayingLadder, Saved.m_CurrentFight) = (0, 0);
                if (Saved.m_PlayingTier == (int)eTiers.Tier9)      // nothing lies behind it
                    Saved.m_MaxTierCompleted = Saved.m_PlayingTier;
                else
                    Saved.m_PlayingTier++;
                break;
        }
    }

    static void UnlockTier()
    {
        bool isNew = Saved.m_UnlockedTier < Saved.m_PlayingTier;
        if (isNew)
        {
            Saved.m_MaxTierCompleted = Saved.m_PlayingTier - 1;
            Saved.m_UnlockedTier = Saved.m_PlayingTier;
            Saved.m_UnlockedLadder = 0;
        }
        bool isEnd = LastFight.End == eFightEndStatus.TIER_COMPLETED && LastFight.Tier == (int)eTiers.Tier9;
        if (isNew || isEnd)
            VisitorsBook.Share("defeat", "tier", $"{VisitorsBook.TierPage}?name={(eTiers)Saved.m_MaxTierCompleted}".ToLowerInvariant());
    }

    /// <summary>Reports the position of the won fight to the analytics.</summary>
    static void TellCompletion()
    {
        string tier = $"T{Saved.m_PlayingTier}", ladder = $"{tier}C{Saved.m_PlayingLadder}";
        bool isEnd = Saved.m_PlayingTier == (int)eTiers.Tier9;
        if (LastFight.End == eFightEndStatus.LADDER_COMPLETED)
        {
            if (!Course.IsActive)
                Analytics.Send("Ladder_Complete", ladder);
        }
        else if (LastFight.End == eFightEndStatus.TIER_COMPLETED)
        {
            if (Course.IsActive && !isEnd)
                Analytics.Send("FTUE", "Tier_Completed");
            if (Course.IsActive)
                return;
            if (!isEnd)
                Analytics.Send("Ladder_Complete", ladder);
            Analytics.Send("Tier_Completed", tier);
        }
    }
}
