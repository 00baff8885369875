/*
 * Turns the counters in StatsData into achievement progress and leaderboard scores. The public
 * methods are called after an event such as a fight, a purchase or a promotion; most counters must
 * be up to date by then, while a few are raised or recounted here just before they are reported.
 * Progress goes through Report to AchievementsController, and scores go through Score to
 * GameCenter. Methods that change or report several counters call SaveToPrefs once, at the end, so
 * that it follows every change.
 */
using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Rules;

/// <summary>Reports figures to achievements and leaderboards. During the tutorial nothing is reported, except for a beaten foreman.</summary>
public static class AchievementReports
{
    /// <summary>
    /// IsAllPlayerRobotOverClocked compares the number of chosen cards with this, so it follows the
    /// team size.
    /// </summary>
    const int OverclockedRobots = Garage.TeamSize;
    /// <summary>
    /// Default level of Report and ReportAndSave.
    /// </summary>
    const int AnyLevel = -1;            // the report is not about a single one

    /// <summary>
    /// Members of this block are called as if they belonged to StatsData, for example
    /// stats.AchievementPromotion(); the private ones can be reached only from within this class.
    /// </summary>
    extension(StatsData stats)
    {
        public void AchievementFightCompleted(bool won, float fightTime)
        {
            if (Course.IsActive)
                return;

            // The cast drops the fraction, so 59.9 seconds count as 59. ReportWin raises win
            // counters but does not save them; the SaveToPrefs at the end of this method does.
            if (won)
                stats.ReportWin((int)fightTime);
            stats.Report(Valuable_Experience, stats.m_RobotLevel);
            stats.Report(QTE_Madness, stats.m_MaxDamageQTCount);
            stats.Report(Money_Minded, stats.m_DigiCoinsEarned);
            stats.Report(Special_Assault, stats.m_UseSpecialPower);
            Score("digi_points_earned", stats.m_DigiCoinsEarned);
            stats.SaveToPrefs();
        }

        public void AchievementRobotPurchased()
        {
            if (Course.IsActive)
                return;

            // Has to come before the next line, which reports the length of the list that this
            // call rebuilds.
            stats.CheckSynegyTeamList();
            stats.Report(Teams_Assemble, stats.m_eOwnSynergyTeamList.Count);
            // Recounts the three grades, so it has to run before the reports that read them.
            stats.SortRobotsByType();
            stats.Report(Gold_Arsenal, stats.m_goldRobots);
            stats.Report(Silver_Arsenal, stats.m_silverRobots);
            stats.Report(Bronze_Arsenal, stats.m_bronzeRobots);
            Score("robots_owned", Garage.Instance.Robots.Count);
            stats.SaveToPrefs();
        }

        public void AchievementPowerCardPurchased()
        {
            if (Course.IsActive)
                return;

            stats.Report(Performance_Upgrade, stats.m_SupportCardCount);
            Score("support_cards_owned", stats.m_SupportCardCount);
            stats.SaveToPrefs();
        }

        /// <summary>Reports the current scores: those of the tutorial were never reported.</summary>
        public void ReportStandings()
        {
            // Boards whose figure is still 0 are left out.
            foreach ((string board, long score) in (ReadOnlySpan<(string, long)>)
                [("fights_won", stats.m_WonDifferentFight), ("digi_points_earned", stats.m_DigiCoinsEarned),
                 ("robots_owned", Garage.Instance.Robots.Count), ("support_cards_owned", stats.m_SupportCardCount)])
                if (score > 0)
                    Score(board, score);
        }

        public void AchievementSPUpgrade() => stats.ReportAndSave(Pumped_Up, stats.m_MaxSPLevel);

        public void AchievementPromotion()
        {
            Log.Debug($"cardInfo.NoOfPromotionsDone {stats.m_PromotionCount}");
            stats.ReportAndSave(Generation_Gap, stats.m_PromotionCount);
        }

        public void AchievementDefeatBoss_1_to_3()
        {
            stats.Report(Completionist_A, stats.m_DefeatBoss_1_to_3);
            stats.SaveToPrefs();
        }

        public void AchievementDefeatBoss_4_to_6() => stats.ReportAndSave(Completionist_B, stats.m_DefeatBoss_4_to_6);
        public void AchievementDefeatBoss_7_to_9() => stats.ReportAndSave(Completionist_C, stats.m_DefeatBoss_7_to_9);

        public void DailyRewardBonusClaimed()
        {
            // The counter rises before it is read: after four claims, the fifth reports 5.
            stats.Report(Punctual, ++stats.m_DailyBonusClaimed);
            stats.SaveToPrefs();
        }

        // The cast from int checks nothing, so the caller must pass the number of a defined
        // achievement.
        public void AcheivementFacebookImageSaved(int achievement, int progress, string? extraTarget, int level) =>
            stats.ReportAndSave((ACHIEVEMENTS)achievement, progress, extraTarget, level);

        public void AchievementAncientConflict(ACHIEVEMENTS achievement, int progress, string? extraTarget) =>
            stats.AchievementWithLevelID(achievement, progress, extraTarget, AnyLevel);

        /// <summary>Reports one level of an achievement that has several.</summary>
        public void AchievementWithLevelID(ACHIEVEMENTS achievement, int progress, string? extraTarget, int level)
        {
            // Unlike ReportAndSave, this does not save; a caller that has changed a counter for it
            // has to do so.
            if (!Course.IsActive)
                stats.Report(achievement, progress, extraTarget, level);
        }

        /// <summary>The player has discovered another page of the menu; each counts once.</summary>
        public void AchievementExplored(ref int isKnown, LEVEL level)
        {
            // Leaves the flag at 0 during the tutorial, so the same page can still count on a
            // later visit.
            if (isKnown != 0 || Course.IsActive)
                return;

            // The flag is passed by reference, so this marks the caller's own variable, and the
            // next call for that page returns early.
            isKnown = 1;
            stats.Report(Neural_Linking, 1, level: (int)LEVEL.LEVEL_1);          // players who look around have finished the lessons
            stats.Report(Neural_Linking, 1, level: (int)level);
            stats.SaveToPrefs();
        }

        /// <summary>A player who has seen all synergies and then discovers this page has explored everything.</summary>
        public void AchievementExploredAll(ref int isKnown)
        {
            // Both flags have to be exactly 1, the value that AchievementExplored sets. The flag
            // of the current page is tested and set there as well, so a repeated visit reports
            // nothing.
            if (stats is { m_ExporeSynergy: 1, m_ExporeSynergyBible: 1 })
                stats.AchievementExplored(ref isKnown, LEVEL.LEVEL_3);
        }

        /// <summary>Whether three support cards are chosen, and each robot of the team has one made for it.</summary>
        public bool IsAllPlayerRobotOverClocked() =>
            Preparation.Instance.Boosts.Count == OverclockedRobots
            && Garage.Instance.Team.TrueForAll(robot => SupportCardInfo.Instance.IsPlayerHaveBoostedCard(robot.m_eRobotName));

        public void CheckSynegyTeamList()
        {
            // The list is kept between calls and filled again from all owned robots; without this,
            // synergies from earlier calls would stay in it.
            stats.m_eOwnSynergyTeamList.Clear();
            foreach (eRobotCardName robot in PlayerGameData.Instance.OwnedRobotCardNameList)
                PlayerGameData.Instance.AddSynergies(robot, stats.m_eOwnSynergyTeamList);
        }

        public void SortRobotsByType()
        {
            stats.m_bronzeRobots = Owned(eRobotCardTypes.bronze);
            stats.m_silverRobots = Owned(eRobotCardTypes.silver);
            stats.m_goldRobots = Owned(eRobotCardTypes.gold);

            // Counts afresh from the garage instead of adding to the old figure, so repeated calls
            // give the same result.
            static int Owned(eRobotCardTypes type) =>
                Garage.Instance.Robots.Values.Count(robot => robot.RobotCardType == type);
        }

        // Relies on AchievementFightCompleted for the tutorial check and for saving.
        // m_WonDifferentFight is only read here, so it must already include this win.
        void ReportWin(int seconds)
        {
            stats.Report(In_a_Hurry, seconds);
            stats.Report(Fighter, stats.m_WonDifferentFight);
            // Each conditional counter below rises only if its condition held in this won fight,
            // and the new total is reported: with 4 earlier wins without specials, 5 goes out.
            if (!stats.m_SPButtonPressed)
                stats.Report(Bare_Hands, ++stats.m_WonFightsWithoutSP);
            if (stats.m_IsOppTeamSynergised)
                stats.Report(De_Synergizer, ++stats.m_WonFightWithOpponentSynergised);
            if (stats.m_IsPlayerTeamSynergised)
                stats.Report(Team_Work, ++stats.m_WonFightWithSynergisedTeam);
            // Looks at the chosen cards and the team as they are at this moment, so both must
            // still be those of the fight.
            if (stats.IsAllPlayerRobotOverClocked())
                stats.Report(Overclock, ++stats.m_WonFightWith3OverClockedRobot);
            Score("fights_won", stats.m_WonDifferentFight);
            Score("fight_time", seconds);
        }

        void ReportAndSave(ACHIEVEMENTS achievement, int progress, string? extraTarget = null, int level = AnyLevel)
        {
            if (Course.IsActive)
                return;

            // Report may reset a counter, so saving comes after it.
            stats.Report(achievement, progress, extraTarget, level);
            stats.SaveToPrefs();
        }

        void Report(ACHIEVEMENTS achievement, int progress, string? extraTarget = null, int level = AnyLevel)
        {
            // The call on the left always runs, since it comes first in the condition; the counter
            // is cleared only if it returns true for Ultimate_Assault.
            if (AchievementsController.SetAchievementProgress(achievement, progress, extraTarget, level) && achievement == Ultimate_Assault)
                stats.m_killOpponentWithSuperMove = 0;            // the next level counts them anew
        }

        /// <summary>Each board has a row in content/tables/scoreboards.csv.</summary>
        static void Score(string board, long score) => GameCenter.ReportScore(board, score);
    }
}
