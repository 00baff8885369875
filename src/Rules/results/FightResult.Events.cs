/*
 * Builds the analytics events that describe a finished fight, from the chosen fight, the fight's
 * own analysis and the coins paid. RegisterQNA is the entry: a lesson sends its short tutorial
 * events, any other fight the full set. The full set joins ready-made pieces of text, each
 * bringing its own leading ";", so their order is the order of the fields. The coins have to be
 * paid before, as Earned only adds up what PayDigiPoints has stored.
 */
namespace Clankdown.Rules;

/// <content>Analytics events of a career fight. A sub-event is a text of fields, each but the first preceded by ";".</content>
public sealed partial class FightResult
{
    int Earned => digiCoinsEarned + boostCoins;

    void RegisterQNA()
    {
        if (Chosen.IsLesson)
            RegisterLessonQNA();
        else
            RegisterFight();

        // Sent after lessons too, won or lost, and again after each fight in which the robot is at
        // its highest level.
        foreach (RobotCardInfo robot in Chosen.Players.Where(robot => robot.isMaxLevelReach()))
            Send("Max_Level_Reached", robot.m_eRobotName.ToString());
    }

    /// <summary>Which fight of the tutorial it was.</summary>
    void RegisterLessonQNA()
    {
        // Lessons other than these two count as 0 and send nothing.
        int lesson = Course.Now.Lesson switch
        {
            Lesson.FirstReward => 1,
            Lesson.SecondFight => 2,
            _ => 0,
        };
        if (lesson == 0)
            return;

        if (IsWon)
            Send("FTUE", $"Fight_Won_{lesson}");
        // The coins are reported even after a defeat; only the event above needs a win.
        Analytics.SendCoins("FTUE", MoneyLine.Earned($"Fight_Result_{lesson}"), ePurchaseType.DIGI_POINTS, Earned);
    }

    void RegisterFight()
    {
        List<RobotCardInfo> team = Chosen.Players;
        List<RobotFightAnalysis> fighters = _fight.Players;

        string place = $"{Chosen.Place}";
        string names = PerSlot(slot => team.ElementAtOrDefault(slot)?.m_eRobotName.ToString());
        string specials = PerSlot(slot => SpecialsOf(team.ElementAtOrDefault(slot)));
        string boosts = PerSlot(slot => slot < Garage.Instance.Boosts.Count ? Garage.Instance.Boosts[slot].ToString() : "");
        string synergy = Chosen.PlayersSynergy == ePassiveSkills.None ? ";No" : ";Yes";
        string result = IsWon ? ";Won" : ";Lost";
        string end = $"{result}{Seconds(_fight.m_fFightTime)}";
        string dead = $";{fighters.Count(fighter => fighter.IsBeaten)}";
        string levels = PerSlot(slot => team.ElementAtOrDefault(slot)?.CurrentLevel.ToString());
        string ranks = PerSlot(slot => $"{(int?)team.ElementAtOrDefault(slot)?.RobotRank}");
        string seconds = string.Concat(_fight.m_objUserRobotAnalysisData.Select(robot => Seconds(robot.Seconds)));
        // One field per fighter, not per slot, so empty slots leave no gap here as they do in the
        // names.
        string power = Floors(fighters.Select(fighter => fighter.Strength.Power));

        Analytics.SendCoins("Fight_Result", $"{place}{names}{boosts}{synergy}{end};Source", ePurchaseType.DIGI_POINTS, Earned);
        Send("Fight_Result_Robot_Level", place + names + levels + dead + end);
        Send("Fight_Result_Promote", place + names + ranks + dead + end);
        Send("Fight_Result_Special", place + specials + result);
        Send("Fight_Result_Time", place + names + seconds + dead + end);
        Send("Fight_Result_Robots", $"{place};{PlayerGameData.Instance.OwnedRobotCardNameList.Count};{PlayerGameData.Instance.m_noOfRobotCards};");
        Send("Fight_Result_DHBefore", place + names + power + Floors(fighters.Select(fighter => fighter.Strength.Armor)) + result);
        Send("Fight_Result_DHAfter", place + names + power + Floors(fighters.Select(fighter => fighter.Health)) + result);
        if (Chosen.Buffs is { Length: > 0 } buffs)
        {
            // Slots beyond the end of the buffs are written as NONE, while the number after them
            // counts only real buffs: one buff and NONE give 1.
            string used = PerSlot(slot => $"{(slot < buffs.Length ? buffs[slot].m_eBuffType : eBuffs.NONE)}");
            Send("Fight_Consumables", $"{place}{names}{used};{buffs.Count(buff => buff.m_eBuffType != eBuffs.NONE)}{result}");
        }
    }

    /// <summary>The level of each unlocked special.</summary>
    static string SpecialsOf(RobotCardInfo? robot)
    {
        // Specials that are locked, or of a missing robot, stay null and become empty fields, so
        // the number of fields is the same for every slot. If the highest unlocked special is 1,
        // fields 0 and 1 are filled.
        string[] levels = new string[(int)eSpecialPowerType.Max_COUNT];
        for (int special = 0; special < levels.Length; special++)
            if (robot?.m_objSpecialPower is { } powers && special <= (int)powers.MaxSPUnlockLevel)
                levels[special] = $"{powers.SpecialPowerInfoList.ElementAtOrDefault(special)?.DamageLevel}";
        return string.Join(';', levels);
    }

    /// <summary>
    /// A null field still writes its ";", which keeps later fields in place: with three slots,
    /// robots A and B give ";A;B;".
    /// </summary>
    static string PerSlot(Func<int, string?> field) => string.Concat(Enumerable.Range(0, Garage.TeamSize).Select(slot => ";" + field(slot)));
    /// <summary>
    /// Rounds down, so 7.9 becomes ";7".
    /// </summary>
    static string Floors(IEnumerable<float> values) => string.Concat(values.Select(value => $";{(int)MathF.Floor(value)}"));
    static string Seconds(float value) => $";{value:0.00}";
    static void Send(string name, string subEvent) => Analytics.Send(name, subEvent);
}
