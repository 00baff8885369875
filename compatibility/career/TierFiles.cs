namespace Clankdown.Compatibility;

/// <summary>The two files of a tier, as earlier versions had them. The game reads tables in their place, and ships these files for others.</summary>
public static class TierFiles
{
    const int FirstXpLine = 2, XpLines = 4;

    /// <summary>Null if one of the files cannot be read.</summary>
    public static StructTierInfo? Read(eTiers tier)
    {
        GameTable file = GameTable.Open($"{TierDataLoader.strBaseTierDatapath}{tier}.txt");
        if (!file.Line(0).Enum(0, "tier", out eTiers number))
            return null;

        GameTable ladders = GameTable.Open($"{TierDataLoader.strBaseTierDatapath}{tier}_Ladders.txt");
        StructTierInfo info = new()
        {
            m_ListLevelBasedXpInfo = [.. Enumerable.Range(FirstXpLine, XpLines).Select(line => CareerRows.Experience(file.Line(line)))],
            m_ListCurrentladderInfo = new LadderFileReader(ladders).Read(),
            EqualizeCosts = Career.AllWorks[(int)tier].EqualizeCosts,
        };
        info.m_eTierNumber = number;
        return info.m_iNoOfLadders == 0 ? null : info;
    }
}
