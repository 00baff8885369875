/*
 * Turns the stages of a fight into events: its start, the result on show, the payment and the way
 * on. NoteStart, NoteShown and NoteLeft take the chosen fight, while NoteResult listens to
 * FightResult.Paid and tells lessons from other career fights. Challenges go to ChallengesQNA at
 * the start and when the result is left. Values per robot come from PerSlot, so their columns stay
 * in place when a team is short.
 */
namespace Clankdown.Game;

/// <summary>What is written down of fights.</summary>
static class FightStatistics
{
    /// <summary>The player leaves the menu for a fight.</summary>
    public static void NoteStart(ChosenFight fight)
    {
        switch (fight)
        {
            case ChallengeFight challenge:
                ChallengesQNA.SendQNA(challenge.Info, ChallengesQNA.CH_FIGHT_START);
                break;
            // A lesson is a career fight, too, so this case has to stand before CareerFight.
            // Places count from 0 and events from 1: fight 0 is noted as "Fight_Start_1".
            case LessonFight lesson:
                Statistics.Note("FTUE", $"Fight_Start_{lesson.Place.Fight + 1}");
                break;
            case CareerFight career:
                object?[] robots = [career.Place, .. PerSlot(slot => fight.Players.ElementAtOrDefault(slot)?.m_strRobotName)];
                Statistics.Note("Fight_Start", [.. robots, .. Boosts(), Synergy(fight)]);
                Statistics.Note("Fight_Start_Level", [.. robots, .. PerSlot(slot => fight.Players.ElementAtOrDefault(slot)?.CurrentLevel)]);
                break;
        }
    }

    /// <summary>The result is shown. The exhibition of the day is counted whatever the fight was.</summary>
    public static void NoteShown(ChosenFight fight)
    {
        // Challenges are left out, and so are times without a current exhibition.
        if (fight is not ChallengeFight && DailyExhibitionSystem.instance.currentExhibition is { } today)
            Statistics.Note("DE_Fight_Result", today.player, today.opponent);
    }

    /// <summary>The player goes on from the result.</summary>
    public static void NoteLeft(ChosenFight fight)
    {
        // Other career fights note nothing here, since their results are written in NoteResult.
        if (fight is ChallengeFight challenge)
            ChallengesQNA.SendQNA(challenge.Info, ChallengesQNA.CH_FIGHT_RESULT);
        else if (fight is LessonFight lesson)
            Statistics.Note("FTUE", $"Fight_Next_{lesson.Place.Fight + 1}");
    }

    /// <summary>A fight has paid.</summary>
    public static void NoteResult(FightResult result)
    {
        // Stands before the test for career fights, so levels gained in other fights are noted as
        // well.
        NoteNewLevels(result);
        if (result.Fight.Chosen is not CareerFight chosen)
            return;

        if (chosen is LessonFight)
            NoteLesson(result);
        else
            NoteFight(result, chosen);
        foreach (RobotCardInfo robot in chosen.Players.Where(robot => robot.isMaxLevelReach()))
            Statistics.Note("Max_Level_Reached", robot.m_eRobotName);
        if (result.Fight.IsWon)
            NoteProgress(chosen.Place);
    }

    static void NoteNewLevels(FightResult result)
    {
        // One event for each level passed: from 3 to 5 gives events for 4 and 5, and an unchanged
        // level gives none.
        foreach (DisplayParam gain in result.Robots)
            for (int level = gain.Before.Level + 1; level <= gain.After.Level; level++)
                Statistics.Note("Robot_Level_Up", Career.Playing, gain.Robot.m_eRobotName, level);
    }

    static void NoteLesson(FightResult result)
    {
        int number = Course.Now.Lesson switch
        {
            Lesson.FirstReward => 1,
            Lesson.SecondFight => 2,
            _ => 0,
        };
        // The number comes from the step of the course, not from the place of the fight; at other
        // steps the lesson leaves no event.
        if (number == 0)
            return;

        if (result.Fight.IsWon)
            Statistics.Note("FTUE", $"Fight_Won_{number}");
        // Coins are noted after a defeat as well; only "Fight_Won" needs a win.
        Statistics.NoteEarned("FTUE", eRewardTypes.DigiPoint, Earned(result), $"Fight_Result_{number}");
    }

    static void NoteFight(FightResult result, CareerFight chosen)
    {
        FightAnalysisData fight = result.Fight;
        List<RobotCardInfo> team = chosen.Players;
        List<RobotFightAnalysis> fighters = fight.Players;

        string end = fight.IsWon ? "Won" : "Lost", time = Seconds(fight.m_fFightTime);
        // Only a health of exactly 0 counts as beaten.
        int beaten = fighters.Count(fighter => fighter.Health == 0);
        // The place of the fight is the first element, so events that begin with these robots must
        // not add it again.
        object?[] robots = [chosen.Place, .. PerSlot(slot => team.ElementAtOrDefault(slot)?.m_eRobotName)];
        object?[] levels = PerSlot(slot => team.ElementAtOrDefault(slot)?.CurrentLevel);
        // The cast writes the rank as a number instead of its name, and leaves null for an empty
        // slot.
        object?[] ranks = PerSlot(slot => (int?)team.ElementAtOrDefault(slot)?.RobotRank);
        IEnumerable<object?> specials = Enumerable.Range(0, PlayerGameData.TeamSize).SelectMany(slot => SpecialsOf(team.ElementAtOrDefault(slot)));
        object?[] seconds = PerSlot(slot => Seconds(fighters.ElementAtOrDefault(slot)?.Seconds ?? 0));
        // Has as many values as there are fighters, unlike the lists from PerSlot, which follow
        // the team size.
        IEnumerable<object?> power = Floors(fighters.Select(fighter => fighter.Strength.Power));

        Statistics.NoteEarned("Fight_Result", eRewardTypes.DigiPoint, Earned(result), [.. robots, .. Boosts(), Synergy(chosen), end, time]);
        Statistics.Note("Fight_Result_Robot_Level", [.. robots, .. levels, beaten, end, time]);
        Statistics.Note("Fight_Result_Promote", [.. robots, .. ranks, beaten, end, time]);
        Statistics.Note("Fight_Result_Special", [chosen.Place, .. specials, end]);
        Statistics.Note("Fight_Result_Time", [.. robots, .. seconds, beaten, end, time]);
        Statistics.Note("Fight_Result_Robots", chosen.Place, Saved.Game.OwnedRobotCardNameList.Count, Saved.Game.m_noOfRobotCards, "");
        Statistics.Note("Fight_Result_DHBefore", [.. robots, .. power, .. Floors(fighters.Select(fighter => fighter.Strength.Armor)), end]);
        // Health scales the armor, and the product is rounded down: a health of 0.5 with an armor
        // of 301 gives 150.
        Statistics.Note("Fight_Result_DHAfter", [.. robots, .. power, .. Floors(fighters.Select(fighter => fighter.Health * fighter.Strength.Armor)), end]);
        if (chosen.Buffs is { Count: > 0 } buffs)
        {
            // A list of buffs shorter than the team is filled up with NONE, which the count in the
            // next event leaves out.
            object?[] used = PerSlot(slot => slot < buffs.Count ? buffs[slot] : eBuffs.NONE);
            Statistics.Note("Fight_Consumables", [.. robots, .. used, buffs.Count(buff => buff != eBuffs.NONE), end]);
        }
    }

    /// <summary>Whether the win has ended a ladder or a works.</summary>
    static void NoteProgress(CareerPlace won)
    {
        // The last win of the career skips this event and the one for the ladder, but the works is
        // still noted below, together with its story event.
        if (won.EndsWorks && !won.EndsCareer)
            Statistics.Note("FTUE", "Tier_Completed");
        if (won.EndsLadder && !won.EndsCareer)
            Statistics.Note("Ladder_Complete", $"T{won.Works}C{won.Ladder}");
        if (won.EndsWorks)
        {
            Statistics.Note("Tier_Completed", $"T{won.Works}");
            StoryStatistics.NoteWorks(won.Works);
        }
    }

    static int Earned(FightResult result) => result.digiCoinsEarned + result.boostCoins;

    /// <summary>The level of each unlocked special.</summary>
    static object?[] SpecialsOf(RobotCardInfo? robot)
    {
        object?[] levels = new object?[(int)eSpecialPowerType.Max_COUNT];
        // The array keeps its full length, so a locked special or a missing robot leaves null in
        // its column. With a MaxSPUnlockLevel of 1, specials 0 and 1 get their levels.
        for (int special = 0; special < levels.Length; special++)
            if (robot?.m_objSpecialPower is { } powers && special <= (int)powers.MaxSPUnlockLevel)
                levels[special] = powers.SpecialPowerInfoList.ElementAtOrDefault(special)?.DamageLevel;
        return levels;
    }

    static object?[] Boosts() => PerSlot(slot => slot < Saved.Game.Boosts.Count ? Saved.Game.Boosts[slot] : null);
    static string Synergy(ChosenFight fight) => fight.Players.Synergy == ePassiveSkills.None ? "No" : "Yes";
    /// <summary>
    /// Calls the function for every slot of a full team, so it has to cope with slots that have no
    /// robot.
    /// </summary>
    static object?[] PerSlot(Func<int, object?> field) => [.. Enumerable.Range(0, PlayerGameData.TeamSize).Select(field)];
    static IEnumerable<object?> Floors(IEnumerable<float> values) => values.Select(value => (object?)(int)MathF.Floor(value));
    static string Seconds(float value) => $"{value:0.00}";
}
