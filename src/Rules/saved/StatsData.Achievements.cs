using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Rules;

/// <content>Reports figures to achievements and leaderboards. During the tutorial nothing is reported, except for a beaten foreman.</content>
public sealed partial class StatsData
{
    public void AchievementFightCompleted(FightAnalysisData fight) => OutsideLessons(() =>
    {
        if (fight.IsWon)
            ReportWin(fight);
        ReportTotals();
        Score("digi_points_earned", m_DigiCoinsEarned);
    });

    public void AchievementRobotPurchased() => OutsideLessons(() =>
    {
        Report(Teams_Assemble, PlayerGameData.Instance.OwnedSynergyList.Count);
        Report(Gold_Arsenal, Owned(eRobotCardTypes.gold));
        Report(Silver_Arsenal, Owned(eRobotCardTypes.silver));
        Report(Bronze_Arsenal, Owned(eRobotCardTypes.bronze));
        Score("robots_owned", Garage.Instance.Robots.Count);

        static int Owned(eRobotCardTypes type) => Garage.Instance.Robots.Values.Count(robot => robot.RobotCardType == type);
    });

    public void AchievementPowerCardPurchased() => OutsideLessons(() =>
    {
        int owned = PlayerGameData.Instance.OwnSupportCardNameList.Count;
        Report(Performance_Upgrade, owned);
        Score("support_cards_owned", owned);
    });

    /// <summary>Reports the current figures, before a page shows them: those of the tutorial, and of rewards since the last fight, were never reported.</summary>
    public void ReportStandings()
    {
        ReportTotals();
        foreach ((string board, long score) in (ReadOnlySpan<(string, long)>)
            [("fights_won", m_WonDifferentFight), ("digi_points_earned", m_DigiCoinsEarned),
             ("robots_owned", Garage.Instance.Robots.Count), ("support_cards_owned", PlayerGameData.Instance.OwnSupportCardNameList.Count)])
            if (score > 0)
                Score(board, score);
    }

    public void AchievementSPUpgrade() => OutsideLessons(() => Report(Pumped_Up, m_MaxSPLevel));

    public void AchievementPromotion()
    {
        Log.Debug($"cardInfo.NoOfPromotionsDone {m_PromotionCount}");
        OutsideLessons(() => Report(Generation_Gap, m_PromotionCount));
    }

    public void AchievementDefeatBoss_1_to_3()
    {
        Report(Completionist_A, m_DefeatBoss_1_to_3);
        SaveToPrefs();
    }

    public void AchievementDefeatBoss_4_to_6() => OutsideLessons(() => Report(Completionist_B, m_DefeatBoss_4_to_6));
    public void AchievementDefeatBoss_7_to_9() => OutsideLessons(() => Report(Completionist_C, m_DefeatBoss_7_to_9));

    public void DailyRewardBonusClaimed()
    {
        Report(Punctual, ++m_DailyBonusClaimed);
        SaveToPrefs();
    }

    public void Tell(ACHIEVEMENTS achievement, Achievement.Report report) => OutsideLessons(() => Report(achievement, report));

    // the player has discovered another page of the menu; each counts once
    public void ExploredSynergies() => Explored(ref m_ExporeSynergy, LEVEL.LEVEL_2);
    public void ExploredSynergyTeams() => Explored(ref m_ExporeSynergyBible, LEVEL.LEVEL_2);
    public void ExploredSpecials() => ExploredMore(ref m_ExporeSpecialSkills);
    public void ExploredOverclocking() => ExploredMore(ref m_ExporeOverclock);

    void Explored(ref int isKnown, LEVEL level)
    {
        if (isKnown != 0 || Course.IsActive)
            return;

        isKnown = 1;
        Report(Neural_Linking, new Achievement.Report(1) { Level = (int)LEVEL.LEVEL_1 });          // players who look around have finished the lessons
        Report(Neural_Linking, new Achievement.Report(1) { Level = (int)level });
        SaveToPrefs();
    }

    /// <summary>These pages only count after one of the synergies.</summary>
    void ExploredMore(ref int isKnown)
    {
        if (this is { m_ExporeSynergy: 1 } or { m_ExporeSynergyBible: 1 })
            Explored(ref isKnown, LEVEL.LEVEL_3);
    }

    /// <summary>Whether three support cards are chosen, and each robot of the team has one made for it.</summary>
    public bool IsAllPlayerRobotOverClocked() =>
        Garage.Instance.Boosts.Count == Garage.TeamSize
        && Garage.Instance.Team.TrueForAll(robot => SupportCardInfo.Instance.IsPlayerHaveBoostedCard(robot.m_eRobotName));

    void ReportTotals()
    {
        Report(Fighter, m_WonDifferentFight);
        Report(Valuable_Experience, m_RobotLevel);
        Report(QTE_Madness, m_MaxDamageQTCount);
        Report(Money_Minded, m_DigiCoinsEarned);
        Report(Special_Assault, m_UseSpecialPower);
    }

    void ReportWin(FightAnalysisData fight)
    {
        int seconds = (int)fight.m_fFightTime;
        Report(In_a_Hurry, seconds);
        if (fight.Specials == 0)
            Report(Bare_Hands, ++m_WonFightsWithoutSP);
        if (fight.Terms.RivalsSynergy != ePassiveSkills.None)
            Report(De_Synergizer, ++m_WonFightWithOpponentSynergised);
        if (fight.Terms.PlayersSynergy != ePassiveSkills.None)
            Report(Team_Work, ++m_WonFightWithSynergisedTeam);
        if (IsAllPlayerRobotOverClocked())
            Report(Overclock, ++m_WonFightWith3OverClockedRobot);
        Score("fights_won", m_WonDifferentFight);
        Score("fight_time", seconds);
    }

    /// <summary>Reports and saves, but not during the tutorial.</summary>
    void OutsideLessons(Action report)
    {
        if (Course.IsActive)
            return;

        report();
        SaveToPrefs();
    }

    static void Report(ACHIEVEMENTS achievement, int figure) => Report(achievement, new Achievement.Report(figure));

    static void Report(ACHIEVEMENTS achievement, Achievement.Report report)
    {
        if (AchievementsController.SetAchievementProgress(achievement, report) && achievement == Ultimate_Assault)
            FightAnalysisData.Last.BeatenByThirdSpecial = 0;            // the next level counts them anew
    }

    /// <summary>Each board has a row in content/tables/scoreboards.csv.</summary>
    static void Score(string board, long score) => GameProfile.Score(board, score);
}
