using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Rules;

/// <content>Reports figures to achievements and leaderboards. During the tutorial nothing is reported, except for a beaten foreman, but all of it counts afterwards.</content>
public sealed partial class StatsData
{
    public void AchievementFightCompleted(FightAnalysisData fight)
    {
        if (fight.IsWon)
            CountWin(fight);
        OutsideLessons(ReportStandings);
    }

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

    /// <summary>Reports what all fights have brought so far, also those of the lessons: after a fight, and before a page shows it.</summary>
    public void ReportStandings()
    {
        if (GameProfile.BestOf(GameProfile.FightTime) is { } seconds)
            Report(In_a_Hurry, (int)seconds);
        Report(Fighter, m_WonDifferentFight);
        Report(Bare_Hands, m_WonFightsWithoutSP);
        Report(De_Synergizer, m_WonFightWithOpponentSynergised);
        Report(Team_Work, m_WonFightWithSynergisedTeam);
        Report(Overclock, m_WonFightWith3OverClockedRobot);
        Report(Valuable_Experience, m_RobotLevel);
        Report(QTE_Madness, m_MaxDamageQTCount);
        Report(Money_Minded, m_DigiCoinsEarned);
        Report(Special_Assault, m_UseSpecialPower);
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

    // the player has discovered another page of the menu
    public void ExploredSynergies() => Explored(ref m_ExporeSynergy);
    public void ExploredSynergyTeams() => Explored(ref m_ExporeSynergyBible);
    public void ExploredSpecials() => Explored(ref m_ExporeSpecialSkills);
    public void ExploredOverclocking() => Explored(ref m_ExporeOverclock);

    /// <summary>Reports the lessons, a page of synergies, and then one of specials or overclocking.</summary>
    public void ReportExplored() => OutsideLessons(() =>
    {
        ReportPage(LEVEL.LEVEL_1);
        if (m_ExporeSynergy + m_ExporeSynergyBible > 0)
            ReportPage(LEVEL.LEVEL_2);
        if (m_ExporeSpecialSkills + m_ExporeOverclock > 0)
            ReportPage(LEVEL.LEVEL_3);

        static void ReportPage(LEVEL level) => Report(Neural_Linking, new Achievement.Report(1) { Level = (int)level });
    });

    void Explored(ref int isKnown)
    {
        if (isKnown != 0)
            return;

        isKnown = 1;
        SaveToPrefs();
        ReportExplored();
    }

    /// <summary>Whether three support cards are chosen, and each robot of the team has one made for it.</summary>
    public bool IsAllPlayerRobotOverClocked() =>
        Garage.Instance.Boosts.Count == Garage.TeamSize
        && Garage.Instance.Team.TrueForAll(robot => SupportCardInfo.Instance.IsPlayerHaveBoostedCard(robot.m_eRobotName));

    void CountWin(FightAnalysisData fight)
    {
        if (fight.Specials == 0)
            m_WonFightsWithoutSP++;
        if (fight.Terms.RivalsSynergy != ePassiveSkills.None)
            m_WonFightWithOpponentSynergised++;
        if (fight.Terms.PlayersSynergy != ePassiveSkills.None)
            m_WonFightWithSynergisedTeam++;
        if (IsAllPlayerRobotOverClocked())
            m_WonFightWith3OverClockedRobot++;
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
