using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Rules;

/// <summary>Tells the achievements what the player has done. During the lessons they hear nothing, but most of it counts as soon as those are over.</summary>
public static class AchievementReports
{
    static StatsData Stats => StatsData.Instance;

    /// <summary>How far the player has come in all that is counted or collected. Whatever changes one of these figures calls it, and so do the pages that show them.</summary>
    public static void TellProgress()
    {
        if (Course.IsActive)
            return;

        using IDisposable one = Prefs.Together();
        PlayerGameData saved = PlayerGameData.Instance;
        Tell(Punctual, Stats[Total.DailyBonuses]);
        Tell(Bare_Hands, Stats[Total.WinsWithoutSpecials]);
        Tell(De_Synergizer, Stats[Total.WinsAgainstSynergies]);
        Tell(Teams_Assemble, saved.OwnedSynergyList.Count);
        Tell(Fighter, Stats[Total.FightsWon]);
        Tell(Pumped_Up, Stats[Total.HighestSpecialLevel]);
        Tell(Generation_Gap, Stats[Total.Promotions]);
        Tell(Valuable_Experience, Stats[Total.HighestRobotLevel]);
        Tell(QTE_Madness, Stats[Total.FullSpecials]);
        Tell(Overclock, Stats[Total.OverclockedWins]);
        Tell(Money_Minded, Stats[Total.DigiPointsEarned]);
        Tell(Team_Work, Stats[Total.WinsWithSynergies]);
        Tell(Special_Assault, Stats[Total.Specials]);
        Tell(Performance_Upgrade, saved.OwnSupportCardNameList.Count);
        Tell(Bronze_Arsenal, Owned(eRobotCardTypes.bronze));
        Tell(Silver_Arsenal, Owned(eRobotCardTypes.silver));
        Tell(Gold_Arsenal, Owned(eRobotCardTypes.gold));
        Tell(Completionist_A, Stats[Total.FirstForemen]);
        Tell(Completionist_B, Stats[Total.MiddleForemen]);
        Tell(Completionist_C, Stats[Total.LastForemen]);
        Tell(Being_Social, Stats.GetImageSharedCount());
        if (GameProfile.BestOf(GameProfile.FightTime) is { } seconds)
            Tell(In_a_Hurry, (int)seconds);

        // the lessons, then a page of synergies, then one of specials or overclocking
        TellExplored(LEVEL.LEVEL_1, isExplored: true);
        TellExplored(LEVEL.LEVEL_2, Stats[Total.SynergiesSeen] + Stats[Total.SynergyTeamsSeen] > 0);
        TellExplored(LEVEL.LEVEL_3, Stats[Total.SpecialsSeen] + Stats[Total.OverclockingSeen] > 0);

        // each has a row in content/tables/scoreboards.csv
        Score("fights_won", Stats[Total.FightsWon]);
        Score("digi_points_earned", Stats[Total.DigiPointsEarned]);
        Score("robots_owned", Garage.Instance.Robots.Count);
        Score("support_cards_owned", saved.OwnSupportCardNameList.Count);
        Stats.SaveToPrefs();
    }

    /// <summary>The player has opened a page that counts as a discovery.</summary>
    public static void TellSeen(Total page)
    {
        if (Stats[page] != 0)
            return;

        Stats[page] = 1;
        Stats.SaveToPrefs();
        TellProgress();
    }

    /// <summary>A fight is over: adds it to the figures, and tells what was done in it.</summary>
    public static void TellFight(FightAnalysisData fight)
    {
        using IDisposable one = Prefs.Together();
        Stats[Total.Specials] += fight.Specials;
        Stats[Total.FullSpecials] += fight[Tally.FullSpecials];
        if (fight.WonPlace != null)
            CountWin(fight);
        Stats.SaveToPrefs();
        TellProgress();
        if (!Course.IsActive)
            TellDeeds(fight);
    }

    static void CountWin(FightAnalysisData fight)
    {
        if (fight.Specials == 0)
            Stats[Total.WinsWithoutSpecials]++;
        if (fight.Chosen.RivalsSynergy != ePassiveSkills.None)
            Stats[Total.WinsAgainstSynergies]++;
        if (fight.Chosen.PlayersSynergy != ePassiveSkills.None)
            Stats[Total.WinsWithSynergies]++;
        if (Garage.Instance.IsOverclocked)
            Stats[Total.OverclockedWins]++;
    }

    /// <summary>Tells what no figure keeps: it has to be done in a single fight, or with certain robots.</summary>
    static void TellDeeds(FightAnalysisData fight)
    {
        if (fight.WonPlace != null)
        {
            Judge(Cutting_it_Close, new(1) { Healths = [.. fight.Players.Select(robot => robot.HealthShare)] });
            Judge(Robots_of_a_Feather, new(1) { Names = [.. fight.Chosen.Players.Select(robot => robot.m_strRobotName)] });
        }
        TellSkills(fight);
        TellThirdSpecials(fight);
    }

    static void TellSkills(FightAnalysisData fight)
    {
        foreach ((ePassiveSkills skill, int times) in fight.Skills)
        {
            Judge(Rejuvenate, new(times) { Names = [$"{skill}"] });
            Judge(Way_of_the_Robot_X, new(times) { Names = [$"{skill}"] });
        }
        foreach (ePassiveSkills skill in fight.KnockOutSkills)
            Judge(Skillfull, new(1) { Names = [$"{skill}"] });
    }

    static void TellThirdSpecials(FightAnalysisData fight)
    {
        int beaten = 0;
        foreach (BeatenRival rival in fight.Beaten.Where(rival => rival.By == eCharacterState.SP3))
        {
            Judge(An_Ancient_Conflict, new(1) { Names = [rival.Player.Card.m_strRobotName, rival.Rival.Card.m_strRobotName] });
            beaten++;
            LEVEL next = AchievementsController.GetAchievementInfo(Ultimate_Assault)?.NextLevel ?? LEVEL.NONE;
            bool isEnough = rival.WasLast || next > LEVEL.LEVEL_1;        // for the first level, it has to end the fight
            if (isEnough && Judge(Ultimate_Assault, new(beaten) { Level = next, Healths = [rival.PlayersHealth] }))
                beaten = 0;         // the next level counts anew
        }
    }

    static void TellExplored(LEVEL level, bool isExplored)
    {
        if (isExplored)
            Judge(Neural_Linking, new(1) { Level = level });
    }

    static int Owned(eRobotCardTypes grade) => Garage.Instance.Robots.Values.Count(robot => robot.RobotCardType == grade);

    static void Tell(ACHIEVEMENTS achievement, int figure) => Judge(achievement, new(figure));

    /// <summary>For achievements that have a rule of their own. True if a new level was reached.</summary>
    static bool Judge(ACHIEVEMENTS achievement, Achievement.Report report) => AchievementsController.SetAchievementProgress(achievement, report);

    static void Score(string board, int score)
    {
        if (score > 0)
            GameProfile.Score(board, score);
    }
}
