namespace Clankdown.Rules;

/// <summary>Moves the career on after a won fight: to the next fight, ladder or works.</summary>
public static class CareerAdvance
{
    const int BossesInGroup = 3;

    static PlayerGameData Saved => PlayerGameData.Instance;

    public static void AfterWin(FightAnalysisData fight)
    {
        EvaluateAchievement(fight);
        CheckForNewDifferentFights(fight.Chosen);
        UpdateGameProgression(fight.Chosen);
    }

    /// <summary>Reports how much health each robot has left, for the achievement about close fights.</summary>
    public static void EvaluateAchievement(FightAnalysisData fight) =>
        StatsData.Instance.Tell(ACHIEVEMENTS.Cutting_it_Close, new(1) { Healths = [.. fight.Players.Select(robot => robot.HealthShare)] });

    /// <summary>Counts the fights won for the first time.</summary>
    public static void CheckForNewDifferentFights(ChosenFight fight)
    {
        if (fight.IsNewest && !Career.IsComplete)
            StatsData.Instance.m_WonDifferentFight++;
    }

    public static void UpdateGameProgression(ChosenFight fight)
    {
        CareerPlace won = fight.Place;
        TellCompletion(won);
        Career.Playing = won.Next;
        OpenNext(won);
        UpdateTierCompleteAchievement(Saved.LastWorksWon);

        StatsData.Instance.Tell(ACHIEVEMENTS.Robots_of_a_Feather, new(1) { Names = [.. fight.Players.Select(robot => robot.m_strRobotName)] });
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

    /// <summary>A fight that was won for the first time opens the next one. Behind the last one nothing opens.</summary>
    static void OpenNext(CareerPlace won)
    {
        if (won.EndsCareer)
            Career.Reached = won.LadderStart;
        else if (won.Next > Career.Reached && !Career.IsComplete)
            Career.Reached = won.Next;

        int lastWon = won.EndsCareer ? won.Works : Career.Reached.Works - 1;
        if (lastWon > Saved.LastWorksWon || won.EndsCareer)
        {
            Saved.LastWorksWon = lastWon;
            VisitorsBook.Share("defeat", "tier", $"{VisitorsBook.TierPage}?name={(eTiers)lastWon}".ToLowerInvariant());
        }
    }

    /// <summary>Reports the position of the won fight to the analytics.</summary>
    static void TellCompletion(CareerPlace won)
    {
        string tier = $"T{won.Works}", ladder = $"{tier}C{won.Ladder}";
        if (won.EndsWorks && !won.EndsCareer)
            Course.SendEvent("FTUE", "Tier_Completed");
        if (won.EndsLadder && !won.EndsCareer)
            Course.SendEvent("Ladder_Complete", ladder);
        if (won.EndsWorks)
            Course.SendEvent("Tier_Completed", tier);
    }
}
