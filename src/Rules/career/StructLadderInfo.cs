namespace Clankdown.Rules;

/// <summary>A ladder of fights in one arena, under its own rules: a row of ladders.csv.</summary>
public sealed class StructLadderInfo
{
    public int m_iEnergyCost;
    public int m_iBonousCoins;
    public eArena m_eArena;

    /// <summary>Its special rules, each with its number.</summary>
    public OrderedDictionary<SpecialRule, float> Rules = [];

    /// <summary>The rivals think like those of this works. Null: like those of their own.</summary>
    public eTiers? Mind;

    public List<StructFightInfo> m_ListFightInfo = [];

    public int m_iNoOfFights => m_ListFightInfo.Count;
    public int CoinsOfFights => (int)m_ListFightInfo.Sum(fight => (long)fight.m_iCoinsGain);

    /// <summary>Whether the player should read what is different here.</summary>
    public bool IsSpecial => Rules.Count > 0 || Mind != null;

    public static StructLadderInfo Read(Row row)
    {
        StructLadderInfo ladder = new() { Rules = SpecialRules.Read(row) };
        foreach (SpecialRule rule in ladder.Rules.Keys.Intersect([SpecialRule.TimeGoal, SpecialRule.NoSpecials]))
            row.Wrong("rules", $"{rule}", "only works in challenges");
        if (row["mind"] != "" && row.Enum("mind", out eTiers mind))
            ladder.Mind = mind;
        row.Int("energy_cost", out ladder.m_iEnergyCost, most: RobotBattery.m_maxBatteryLevel);
        row.Int("bonus_coins", out ladder.m_iBonousCoins);
        row.Enum("arena", out ladder.m_eArena);
        foreach (Row fight in Table.Rows("fights"))
            if (fight["tier"] == row["tier"] && fight["ladder"] == row["ladder"] && new StructFightInfo(fight) is { Rivals.Count: > 0 } read)
                ladder.m_ListFightInfo.Add(read);
        return ladder;
    }
}

/// <summary>Ladders of a tier.</summary>
public enum eLadders
{
    INVALID_INDEX = -1,
    ANY_LADDER = -1,
    Ladder_1,
    Ladder_2,
    Ladder_3,
    Ladder_4,
    Ladder_5,
    Ladder_6,
    Ladder_7,
    Ladder_8,
    MAX_LADDERS,
}
