namespace Clankdown.Game;

/// <content>Figures that achievements and leaderboards hear of. During the tutorial nothing is reported, a beaten foreman aside.</content>
public sealed partial class StatsData
{
    const int OverclockedRobots = 3;

    enum Leaderboard { FightsWon, FightTime, CurrencyEarned, RobotsOwned, SupportCardsOwned }

    public void AchievementFightCompleted(bool won, float fightTime)
    {
        if (Globals.IsFTUEActive)
            return;

        if (won)
            ReportWin((int)fightTime);
        Report(ACHIEVEMENTS.Valuable_Experience, m_RobotLevel);
        Report(ACHIEVEMENTS.QTE_Madness, m_MaxDamageQTCount);
        Report(ACHIEVEMENTS.Money_Minded, m_DigiCoinsEarned);
        Report(ACHIEVEMENTS.Special_Assault, m_UseSpecialPower);
        Score(Leaderboard.CurrencyEarned, m_DigiCoinsEarned);
        SaveToPrefs();
    }

    public void AchievementRobotPurchased()
    {
        if (Globals.IsFTUEActive)
            return;

        CheckSynegyTeamList();
        Report(ACHIEVEMENTS.Teams_Assemble, m_eOwnSynergyTeamList.Count);
        SortRobotsByType();
        Report(ACHIEVEMENTS.Gold_Arsenal, m_goldRobots);
        Report(ACHIEVEMENTS.Silver_Arsenal, m_silverRobots);
        Report(ACHIEVEMENTS.Bronze_Arsenal, m_bronzeRobots);
        Score(Leaderboard.RobotsOwned, Garage.Instance.Robots.Count);
        SaveToPrefs();
    }

    public void AchievementPowerCardPurchased()
    {
        if (Globals.IsFTUEActive)
            return;

        Report(ACHIEVEMENTS.Performance_Upgrade, m_SupportCardCount);
        Score(Leaderboard.SupportCardsOwned, m_SupportCardCount);
        SaveToPrefs();
    }

    /// <summary>Scores as they stand now: what the lessons and the first gifts brought was never reported.</summary>
    public void ReportStandings()
    {
        foreach ((Leaderboard board, long score) in (ReadOnlySpan<(Leaderboard, long)>)
            [(Leaderboard.FightsWon, m_WonDifferentFight), (Leaderboard.CurrencyEarned, m_DigiCoinsEarned),
             (Leaderboard.RobotsOwned, Garage.Instance.Robots.Count), (Leaderboard.SupportCardsOwned, m_SupportCardCount)])
            if (score > 0)
                Score(board, score);
    }

    public void AchievementSPUpgrade() => ReportAndSave(ACHIEVEMENTS.Pumped_Up, m_MaxSPLevel);

    public void AchievementPromotion()
    {
        Log.Debug($"cardInfo.NoOfPromotionsDone {m_PromotionCount}");
        ReportAndSave(ACHIEVEMENTS.Generation_Gap, m_PromotionCount);
    }

    public void AchievementDefeatBoss_1_to_3()
    {
        Report(ACHIEVEMENTS.Completionist_A, m_DefeatBoss_1_to_3);
        SaveToPrefs();
    }

    public void AchievementDefeatBoss_4_to_6() => ReportAndSave(ACHIEVEMENTS.Completionist_B, m_DefeatBoss_4_to_6);
    public void AchievementDefeatBoss_7_to_9() => ReportAndSave(ACHIEVEMENTS.Completionist_C, m_DefeatBoss_7_to_9);

    public void DailyRewardBonusClaimed()
    {
        Report(ACHIEVEMENTS.Punctual, ++m_DailyBonusClaimed);
        SaveToPrefs();
    }

    public void AcheivementFacebookImageSaved(int achievement, int progress, string? extraTarget, int level)
    {
        if (Globals.IsFTUEActive)
            return;

        Report((ACHIEVEMENTS)achievement, progress, extraTarget, level);
        SaveToPrefs();
    }

    public void AchievementAncientConflict(ACHIEVEMENTS achievement, int progress, string? extraTarget)
    {
        if (!Globals.IsFTUEActive)
            Report(achievement, progress, extraTarget);
    }

    /// <summary>Reports one level of an achievement that has several.</summary>
    public void AchievementWithLevelID(ACHIEVEMENTS achievement, int progress, string? extraTarget, int level)
    {
        if (!Globals.IsFTUEActive)
            Report(achievement, progress, extraTarget, level);
    }

    /// <summary>The player has found another corner of the works; each counts once.</summary>
    public void AchievementExplored(ref int isKnown, LEVEL level)
    {
        if (isKnown != 0 || Globals.IsFTUEActive)
            return;
        isKnown = 1;
        Report(ACHIEVEMENTS.Neural_Linking, 1, level: (int)LEVEL.LEVEL_1);          // whoever looks around has the lessons behind them
        Report(ACHIEVEMENTS.Neural_Linking, 1, level: (int)level);
        SaveToPrefs();
    }

    /// <summary>Whoever has seen all synergies and then finds this corner knows the works by heart.</summary>
    public void AchievementExploredAll(ref int isKnown)
    {
        if (this is { m_ExporeSynergy: 1, m_ExporeSynergyBible: 1 })
            AchievementExplored(ref isKnown, LEVEL.LEVEL_3);
    }

    /// <summary>Three support cards are chosen, and each robot of the team has one made for it.</summary>
    public bool IsAllPlayerRobotOverClocked() =>
        Preparation.Instance.Boosts.Count == OverclockedRobots
        && Garage.Instance.Team.TrueForAll(robot => SupportCardInfo.Instance.IsPlayerHaveBoostedCard(robot.m_eRobotName));

    public void CheckSynegyTeamList()
    {
        m_eOwnSynergyTeamList.Clear();
        foreach (eRobotCardName robot in PlayerGameData.Instance.OwnedRobotCardNameList)
            PlayerGameData.Instance.AddSynergies(robot, m_eOwnSynergyTeamList);
    }

    public void SortRobotsByType()
    {
        m_bronzeRobots = Owned(eRobotCardTypes.bronze);
        m_silverRobots = Owned(eRobotCardTypes.silver);
        m_goldRobots = Owned(eRobotCardTypes.gold);

        static int Owned(eRobotCardTypes type) =>
            Garage.Instance.Robots.Values.Count(robot => robot.RobotCardType == type);
    }

    void ReportWin(int seconds)
    {
        Report(ACHIEVEMENTS.In_a_Hurry, seconds);
        Report(ACHIEVEMENTS.Fighter, m_WonDifferentFight);
        if (!m_SPButtonPressed)
            Report(ACHIEVEMENTS.Bare_Hands, ++m_WonFightsWithoutSP);
        if (m_IsOppTeamSynergised)
            Report(ACHIEVEMENTS.De_Synergizer, ++m_WonFightWithOpponentSynergised);
        if (m_IsPlayerTeamSynergised)
            Report(ACHIEVEMENTS.Team_Work, ++m_WonFightWithSynergisedTeam);
        if (IsAllPlayerRobotOverClocked())
            Report(ACHIEVEMENTS.Overclock, ++m_WonFightWith3OverClockedRobot);
        Score(Leaderboard.FightsWon, m_WonDifferentFight);
        Score(Leaderboard.FightTime, seconds);
    }

    void ReportAndSave(ACHIEVEMENTS achievement, int progress)
    {
        if (Globals.IsFTUEActive)
            return;

        Report(achievement, progress);
        SaveToPrefs();
    }

    void Report(ACHIEVEMENTS achievement, int progress, string? extraTarget = null, int level = -1)
    {
        if (AchievementsController.SetAchievementProgress(achievement, progress, extraTarget, level) && achievement == ACHIEVEMENTS.Ultimate_Assault)
            m_killOpponentWithSuperMove = 0;            // the next level counts them anew
    }

    static void Score(Leaderboard board, long score)
    {
        if (AchievementsController.gameCenterLeaderboardIds.ElementAtOrDefault((int)board) is { } id)
            GameCenter.ReportScore(id, score);
    }
}
