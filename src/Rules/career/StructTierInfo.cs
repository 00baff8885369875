namespace Clankdown.Rules;

/// <summary>A tier of the career with all its ladders.</summary>
public sealed class StructTierInfo
{
    public eTiers m_eTierNumber = eTiers.INVALID_INDEX;
    public int m_iNoOfLadders;
    public List<LevelBasedXp> m_ListLevelBasedXpInfo = [];
    public List<StructLadderInfo> m_ListCurrentladderInfo = [];

    public override string ToString() =>
        $"m_eTierNumber {m_eTierNumber} m_iNoOfLadders {m_iNoOfLadders} \n"
        + string.Concat(m_ListLevelBasedXpInfo.Select(row => row + "\n")) + string.Concat(m_ListCurrentladderInfo.Select(ladder => ladder + "\n"));
}

/// <summary>The factor for a fight's experience, from this robot level on.</summary>
public sealed class LevelBasedXp
{
    public int levelUpTo;
    public float xpMulFac;

    public LevelBasedXp() { }

    /// <summary>Reads two fields; if there are fewer, both stay 0.</summary>
    public LevelBasedXp(TableRow row)
    {
        if (row.Count > 1 && row.Int(0, "level", out int level) & row.Float(1, "experience factor", out float factor))
            (levelUpTo, xpMulFac) = (level, factor);
    }

    public override string ToString() => FormattableString.Invariant($"levelUpTo {levelUpTo} xpMulFac {xpMulFac} ");
}
