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
