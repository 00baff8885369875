namespace Clankdown.Rules;

/// <summary>All that can be different in a fight: the special rules of ladders and challenges, and those of the tutorial. Most have a number.</summary>
public enum SpecialRule
{
    // time
    /// <summary>The player has lost after so many seconds.</summary>
    TimeLimit,
    /// <summary>Only in challenges: there are no rewards after so many seconds.</summary>
    TimeGoal,

    // who fights
    /// <summary>The player does not see the rivals before the fight.</summary>
    HiddenRivals,
    /// <summary>One of the player's robots, chosen at random, sleeps through the fight.</summary>
    PlayerHasSleeper,
    /// <summary>The player's team tags by itself, every so many seconds.</summary>
    PlayerTagsEvery,
    /// <summary>After a tag, the player's bench stays locked for so many seconds longer.</summary>
    PlayerTagLock,

    // damage
    /// <summary>The blows of the player's robots do so many times their usual damage.</summary>
    PlayerDamage,
    /// <summary>The blows of the rivals do so many times their usual damage.</summary>
    RivalDamage,
    /// <summary>With each robot that is beaten, the blows of its team do so many times the damage.</summary>
    StrengthPerBeaten,
    /// <summary>No blow does more damage than this.</summary>
    MostDamage,
    /// <summary>Blows do not hurt the rivals.</summary>
    OnlySpecialsHurt,
    /// <summary>Specials do so many times their usual damage.</summary>
    SpecialDamage,
    /// <summary>The third special always knocks out whom it hits.</summary>
    ThirdSpecialKnocksOut,
    /// <summary>Only in challenges: there are no rewards for whoever uses a special.</summary>
    NoSpecials,

    // health
    /// <summary>The player's robots lose no health.</summary>
    PlayerIsSpared,
    /// <summary>The player's robot in the ring loses so much health a second.</summary>
    PlayerLosesHealth,
    /// <summary>The rival in the ring gains so much health a second.</summary>
    RivalGainsHealth,
    /// <summary>A rival gets so much health back each time that it is hit.</summary>
    RivalHealsWhenHit,
    /// <summary>The rivals' bench recovers so many times as fast.</summary>
    RivalBenchRepair,
    /// <summary>Only a third special can take this last share of a rival's health.</summary>
    RivalLeastHealth,

    // special meters
    /// <summary>Blows and specials fill all special meters so many times as fast.</summary>
    MeterSpeed,
    /// <summary>The same for those of the player's robots.</summary>
    PlayerMeterSpeed,
    /// <summary>The same for those of the rivals.</summary>
    RivalMeterSpeed,
    /// <summary>When the player's robots are hit, this fills their meters so many times as fast.</summary>
    PlayerMeterWhenHit,
    /// <summary>When the rivals are hit, this fills their meters so many times as fast.</summary>
    RivalMeterWhenHit,
    /// <summary>On the bench, special meters fill so many times as fast.</summary>
    BenchMeterSpeed,

    // what robots can do
    /// <summary>All robots have three specials, whatever their level.</summary>
    AllSpecials,
    /// <summary>Skills and synergies do nothing in the ring.</summary>
    NoSkills,
    /// <summary>All combos ask for a swipe to the right, and the player may try again after a wrong one.</summary>
    EasyArrows,
}

/// <summary>Lists of special rules in tables, such as "OnlySpecialsHurt:MeterSpeed=6".</summary>
public static class SpecialRules
{
    const string Column = "rules";

    /// <summary>These have no number.</summary>
    static readonly SpecialRule[] Plain =
    [
        SpecialRule.HiddenRivals, SpecialRule.PlayerHasSleeper, SpecialRule.OnlySpecialsHurt, SpecialRule.ThirdSpecialKnocksOut, SpecialRule.NoSpecials,
        SpecialRule.PlayerIsSpared, SpecialRule.AllSpecials, SpecialRule.NoSkills, SpecialRule.EasyArrows,
    ];

    /// <summary>Reads the rules and their numbers, in the table's order. One that is wrong is reported and left out.</summary>
    public static OrderedDictionary<SpecialRule, float> Read(Row row)
    {
        OrderedDictionary<SpecialRule, float> rules = [];
        foreach (string text in row[Column].Split(':', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = text.Split('=');
            float number = 1;
            if (Strings.FindMember<SpecialRule>(parts[0]) is not { } rule)
                row.Wrong(Column, parts[0], "is not a special rule (SpecialRule.cs lists them)");
            else if (parts.Length > 1 && (!Numeral.TryRead(parts[1], out number) || number < 0))
                row.Wrong(Column, parts[1], "is not a number from 0 on (write TimeLimit=240)");
            else if (parts.Length == 1 && !Plain.Contains(rule))
                row.Wrong(Column, parts[0], "needs a number (write TimeLimit=240)");
            else
                rules[rule] = number;
        }
        return rules;
    }
}
