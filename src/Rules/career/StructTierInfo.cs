namespace Clankdown.Rules;

/// <summary>A tier of the career with all its ladders: a row of tiers.csv.</summary>
public sealed class StructTierInfo
{
    public List<LevelBasedXp> m_ListLevelBasedXpInfo = [];
    public List<StructLadderInfo> m_ListCurrentladderInfo = [];

    /// <summary>What equal chances cost here, in gold: for one, two and three robots.</summary>
    public int[] EqualizeCosts = new int[PlayerGameData.TeamSize];

    /// <summary>Its foreman's, who is on the last ladder.</summary>
    public eArena Arena => m_ListCurrentladderInfo is [.., var last] ? last.m_eArena : eArena.none;

    public int m_iNoOfLadders => m_ListCurrentladderInfo.Count;

    public static StructTierInfo Read(Row row)
    {
        StructTierInfo tier = new() { m_ListLevelBasedXpInfo = LevelBasedXp.Read(row) };
        for (int i = 0; i < tier.EqualizeCosts.Length; i++)
            row.Int($"equalize_{i + 1}", out tier.EqualizeCosts[i]);
        foreach (Row ladder in Table.Rows("ladders"))
            if (ladder["tier"] == row["tier"])
                tier.m_ListCurrentladderInfo.Add(StructLadderInfo.Read(ladder));
        return tier;
    }
}

/// <summary>The factor for a fight's experience, from this robot level on.</summary>
public sealed class LevelBasedXp
{
    const int Factors = 4;

    public int levelUpTo;
    public float xpMulFac;

    /// <summary>The columns xp_1 to xp_4: the first factor holds from level 1 on, each other one from its own level.</summary>
    internal static List<LevelBasedXp> Read(Row row)
    {
        row.Float("xp_1", out float first);
        List<LevelBasedXp> factors = [new() { levelUpTo = 1, xpMulFac = first }];
        for (int i = 2; i <= Factors; i++)
            if (row.Int($"xp_{i}_from", out int level) & row.Float($"xp_{i}", out float factor))
                factors.Add(new() { levelUpTo = level, xpMulFac = factor });
        return factors;
    }
}
