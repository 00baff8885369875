using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Rules;

/// <summary>Tells the achievements what the player has done. During the lessons they hear nothing, but most of it counts as soon as those are over.</summary>
public static class AchievementReports
{
    const float Out = 0.005f;       // a robot with a smaller share of its health is knocked out

    static StatsData Stats => Saved.Stats;

    /// <summary>Called once, when the game starts: from then on, whatever the player gets and builds counts.</summary>
    public static void Listen()
    {
        PlayerGameData.NewRobot.Listeners += _ => TellProgress();
        PlayerGameData.NewSupportCard.Listeners += _ => TellProgress();
        Workbench.Promoted.Listeners += (_, rank) =>
        {
            if (rank == eRobotRanks.Elite1)
                Stats[Total.Promotions]++;
            TellProgress();
        };
        Workbench.Strengthened.Listeners += (_, _, level) =>
        {
            Stats[Total.HighestSpecialLevel] = Math.Max(level, Stats[Total.HighestSpecialLevel]);
            TellProgress();
        };
        Course.Ended.Listeners += TellProgress;
    }

    /// <summary>How far the player has come in all that is counted or collected. Whoever changes one of the totals calls it, and so do the pages that show them.</summary>
    public static void TellProgress()
    {
        if (Course.IsActive)
            return;

        PlayerGameData saved = Saved.Game;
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
        Tell(Completionist_A, BeatenForemen(from: 0));
        Tell(Completionist_B, BeatenForemen(from: 3));
        Tell(Completionist_C, BeatenForemen(from: 6));
        Tell(Being_Social, Stats.GetImageSharedCount());
        if (GameProfile.BestOf(GameProfile.FightTime) is { } seconds)
            Judge(In_a_Hurry, next => seconds <= next.Target);
        Judge(Neural_Linking, next => next.Level switch
        {
            0 => true,          // the lessons are over
            1 => Stats[Total.SynergiesSeen] + Stats[Total.SynergyTeamsSeen] > 0,
            _ => Stats[Total.SpecialsSeen] + Stats[Total.OverclockingSeen] > 0,
        });

        // each has a row in content/tables/scoreboards.csv
        Score("fights_won", Stats[Total.FightsWon]);
        Score("digi_points_earned", Stats[Total.DigiPointsEarned]);
        Score("robots_owned", saved.Robots.Count);
        Score("support_cards_owned", saved.OwnSupportCardNameList.Count);
    }

    /// <summary>How many foremen are beaten of the three from these works on.</summary>
    public static int BeatenForemen(int from) => Enumerable.Range(from, 3).Count(Career.IsWorksWon);

    /// <summary>The player has opened a page that counts as a discovery.</summary>
    public static void TellSeen(Total page)
    {
        Stats[page] = 1;
        TellProgress();
    }

    /// <summary>A fight is over: adds it to the figures, and tells what was done in it.</summary>
    public static void TellFight(FightAnalysisData fight)
    {
        Stats[Total.Specials] += fight.Specials;
        Stats[Total.FullSpecials] += fight.Done(RingMoment.QuickTime).Count(special => special.Share >= 1);
        if (fight.WonPlace != null)
            CountWin(fight);
        TellProgress();
        if (!Course.IsActive)
            TellDeeds(fight);
    }

    static void CountWin(FightAnalysisData fight)
    {
        if (fight.Specials == 0)
            Stats[Total.WinsWithoutSpecials]++;
        if (fight.Chosen.Rivals.Synergy != ePassiveSkills.None)
            Stats[Total.WinsAgainstSynergies]++;
        if (fight.Chosen.Players.Synergy != ePassiveSkills.None)
            Stats[Total.WinsWithSynergies]++;
        if (Saved.Game.IsOverclocked)
            Stats[Total.OverclockedWins]++;
    }

    /// <summary>What no figure keeps: it has to be done in a single fight, or with certain robots. The fight's record says whether it was.</summary>
    public static void TellDeeds(FightAnalysisData fight)
    {
        if (fight.WonPlace != null)
        {
            Judge(Cutting_it_Close, next => IsClose(fight.Players, next.Target, next.Share));
            Judge(Robots_of_a_Feather, next => Array.TrueForAll(next.Names, robot => fight.Chosen.Players.Exists(player => robot.Contains(player.m_strRobotName))));
        }
        foreach ((ePassiveSkills skill, int times) in fight.Skills.CountBy(skill => skill))
        {
            Judge(Rejuvenate, next => next.Names.Contains($"{skill}") && next.Gather(times));
            Judge(Way_of_the_Robot_X, next => next.Names.Contains($"{skill}") && next.Gather(times));
        }
        foreach (ePassiveSkills skill in fight.KnockOutSkills)
            Judge(Skillfull, next => next.Names.Contains($"{skill}"));
        TellThirdSpecials(fight);
    }

    /// <summary>Whether this many robots are almost switched off, and all others already are.</summary>
    /// <param name="robots">0 if any one is enough, whatever has become of the others.</param>
    static bool IsClose(List<RobotFightAnalysis> team, int robots, float share)
    {
        int close = team.Count(robot => robot.Health > Out && robot.Health < share);
        int beaten = team.Count(robot => robot.Health < Out);
        return robots == 0 ? close > 0 : close == robots && beaten == team.Count - robots;
    }

    /// <summary>Rivals knocked out by a third special.</summary>
    static void TellThirdSpecials(FightAnalysisData fight)
    {
        RingEvent? winning = fight.IsWon ? fight.Done(RingMoment.KnockedOut).LastOrDefault() : null;
        int beaten = 0;
        foreach (RingEvent special in fight.Done(RingMoment.KnockedOut).Where(knockOut => knockOut.Move == eCharacterState.SP3))
        {
            Judge(An_Ancient_Conflict, next => next.Names is [var own, var other]
                && special.By.Card.m_strRobotName.Contains(own) && special.On.Card.m_strRobotName.Contains(other));
            beaten++;
            Judge(Ultimate_Assault, next =>
            {
                bool isEnough = special == winning || next.Level > 0;       // for the first level, it has to end the fight
                if (!isEnough || beaten < next.Target || special.ByHealth > next.Share)
                    return false;

                beaten = 0;         // the next level counts anew
                return true;
            });
        }
    }

    static int Owned(eRobotCardTypes grade) => Saved.Game.Robots.Values.Count(robot => robot.RobotCardType == grade);

    static void Tell(ACHIEVEMENTS achievement, int total) => AchievementsController.SetAchievementProgress(achievement, total);

    static void Judge(ACHIEVEMENTS achievement, Func<Achievement, bool> isReached) =>
        AchievementsController.GetAchievementInfo(achievement)?.Judge(isReached);

    static void Score(string board, int score)
    {
        if (score > 0)
            GameProfile.Score(board, score);
    }
}
