/*
 * Turns paid-out fights into analytics events. Once Listen has subscribed NoteResult to
 * FightResult.Paid, a challenge fight sends its own message, a lesson writes only FTUE events, and
 * other career fights go through NoteNewLevels, NoteFight and the checks for maximum level, ladder
 * and tier. Fields are joined by semicolons and carry no names, so their number and order are the
 * format. PerSlot and SpecialsOf therefore leave empty places where a robot is missing.
 */
namespace Clankdown.Compatibility;

/// <summary>The analytics events of fights, for scripts that have started the analytics.</summary>
static class FightStatistics
{
    const string DigiPoints = "3";
    /// <summary>
    /// The fields ahead of "Source" in an event with money. WriteEarned can take no more than this
    /// many.
    /// </summary>
    const int MoneyFields = 10;

    public static void Listen()
    {
        // Removing the handler first keeps it subscribed once, however often this is called; a
        // second subscription would write the events twice.
        FightResult.Paid.Listeners -= NoteResult;
        FightResult.Paid.Listeners += NoteResult;
    }

    static void NoteResult(FightResult result)
    {
        if (result.Fight.Chosen is ChallengeFight)
            ChallengesQNA.SendQNA(ChallengesQNA.CH_FIGHT_RESULT);
        if (result.Fight.Chosen is not CareerFight chosen)
            return;

        // Lessons return early and write no level, robot or ladder events. Their numbers count
        // from one: Place.Fight 0 gives Fight_Result_1.
        if (chosen.IsLesson)
        {
            if (result.Fight.IsWon)
                Write("FTUE", [$"Fight_Won_{chosen.Place.Fight + 1}"]);
            WriteEarned("FTUE", result.digiCoinsEarned + result.boostCoins, [$"Fight_Result_{chosen.Place.Fight + 1}"]);
            return;
        }
        NoteNewLevels(result);
        NoteFight(result, chosen);
        // Tests the level, not a change of it, so a robot at its maximum is reported again after
        // each later fight.
        foreach (RobotCardInfo robot in chosen.Players.Where(robot => robot.isMaxLevelReach()))
            Write("Max_Level_Reached", [robot.m_eRobotName]);
        if (result.Fight.IsWon && chosen.Place.EndsLadder && !chosen.Place.EndsCareer)
            Write("Ladder_Complete", [$"T{chosen.Place.Works}C{chosen.Place.Ladder}"]);
        if (result.Fight.IsWon && chosen.Place.EndsWorks)
            Write("Tier_Completed", [$"T{chosen.Place.Works}"]);
    }

    static void NoteNewLevels(FightResult result)
    {
        // One event for each level gained: from 3 to 5 writes 4 and 5, and an unchanged level
        // writes nothing. The slot counts only PlayerRobotCardInfo cards, and result.Robots must
        // have the same order.
        foreach ((int slot, PlayerRobotCardInfo robot) in result.Fight.Chosen.Players.OfType<PlayerRobotCardInfo>().Index())
            for (int level = result.Robots[slot].m_CurrentLevel + 1; level <= result.Robots[slot].m_FinalLevel; level++)
                Write("Robot_Level_Up", [Career.Playing, robot.m_eRobotName, level]);
    }

    static void NoteFight(FightResult result, CareerFight chosen)
    {
        FightAnalysisData fight = result.Fight;
        List<RobotCardInfo> team = chosen.Players;
        List<RobotFightAnalysis> fighters = fight.Players;

        string end = fight.IsWon ? "Won" : "Lost", time = Seconds(fight.m_fFightTime);
        int beaten = fighters.Count(fighter => fighter.IsBeaten);
        object?[] robots = [chosen.Place, .. PerSlot(slot => team.ElementAtOrDefault(slot)?.m_eRobotName)];
        object?[] levels = PerSlot(slot => team.ElementAtOrDefault(slot)?.CurrentLevel);
        object?[] ranks = PerSlot(slot => (int?)team.ElementAtOrDefault(slot)?.RobotRank);
        object?[] boosts = PerSlot(slot => slot < Saved.Game.Boosts.Count ? Saved.Game.Boosts[slot] : null);
        // A missing robot still yields a full set of empty specials, so the end of the fight stays
        // in the same column.
        IEnumerable<object?> specials = Enumerable.Range(0, PlayerGameData.TeamSize).SelectMany(slot => SpecialsOf(team.ElementAtOrDefault(slot)));
        IEnumerable<object?> seconds = fight.m_objUserRobotAnalysisData.Select(robot => Seconds(robot.Seconds));
        IEnumerable<object?> power = Floors(fighters.Select(fighter => fighter.Strength.Power));
        string synergy = chosen.PlayersSynergy == ePassiveSkills.None ? "No" : "Yes";

        WriteEarned("Fight_Result", result.digiCoinsEarned + result.boostCoins, [.. robots, .. boosts, synergy, end, time]);
        Write("Fight_Result_Robot_Level", [.. robots, .. levels, beaten, end, time]);
        Write("Fight_Result_Promote", [.. robots, .. ranks, beaten, end, time]);
        Write("Fight_Result_Special", [chosen.Place, .. specials, end]);
        Write("Fight_Result_Time", [.. robots, .. seconds, beaten, end, time]);
        Write("Fight_Result_Robots", [chosen.Place, Saved.Game.OwnedRobotCardNameList.Count, Saved.Game.m_noOfRobotCards, ""]);
        Write("Fight_Result_DHBefore", [.. robots, .. power, .. Floors(fighters.Select(fighter => fighter.Strength.Armor)), end]);
        Write("Fight_Result_DHAfter", [.. robots, .. power, .. Floors(fighters.Select(fighter => fighter.Health)), end]);
        if (chosen.Buffs is { Length: > 0 } buffs)
        {
            // Slots beyond the buffs are filled with NONE, which the count of used buffs leaves
            // out.
            object?[] used = PerSlot(slot => slot < buffs.Length ? buffs[slot].m_eBuffType : eBuffs.NONE);
            Write("Fight_Consumables", [.. robots, .. used, buffs.Count(buff => buff.m_eBuffType != eBuffs.NONE), end]);
        }
    }

    /// <summary>The level of each unlocked special.</summary>
    static object?[] SpecialsOf(RobotCardInfo? robot)
    {
        object?[] levels = new object?[(int)eSpecialPowerType.Max_COUNT];
        // The unlock level is an inclusive index: at 1, specials 0 and 1 get their levels and the
        // rest stay null.
        for (int special = 0; special < levels.Length; special++)
            if (robot?.m_objSpecialPower is { } powers && special <= (int)powers.MaxSPUnlockLevel)
                levels[special] = powers.SpecialPowerInfoList.ElementAtOrDefault(special)?.DamageLevel;
        return levels;
    }

    /// <summary>
    /// Null fields become empty text between two semicolons, so later fields keep their places.
    /// </summary>
    static void Write(string name, object?[] fields) => EventLog.Write(name, string.Join(';', fields), "", "", "");

    /// <summary>Eleven fields, and the new balance.</summary>
    static void WriteEarned(string name, int digiPoints, object?[] fields)
    {
        // Pads the line so that "Source" is the eleventh field: one field is followed by ten
        // semicolons, ten fields by one. Twelve fields would make the count negative and throw.
        string line = string.Join(';', fields) + new string(';', MoneyFields - fields.Length + 1) + "Source";
        EventLog.Write(name, line, DigiPoints, $"{digiPoints}", $"{Saved.Wallet.DigiPoint}");
    }

    static object?[] PerSlot(Func<int, object?> field) => [.. Enumerable.Range(0, PlayerGameData.TeamSize).Select(field)];
    static IEnumerable<object?> Floors(IEnumerable<float> values) => values.Select(value => (object?)(int)MathF.Floor(value));
    static string Seconds(float value) => $"{value:0.00}";
}
