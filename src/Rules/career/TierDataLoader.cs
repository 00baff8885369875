namespace Clankdown.Rules;

/// <summary>The tables of the career: its tiers, their ladders and the fights on those, all counted from 0. What does not exist is logged and empty.</summary>
public sealed class TierDataLoader
{
    const int FirstXpLine = 2;
    const int XpLines = 4;

    public const string strBaseTierDatapath = "TierData/";

    readonly StructTierInfo[] _tiers = [.. Enumerable.Range(0, Career.WorksCount).Select(tier => ReadTier($"{strBaseTierDatapath}{(eTiers)tier}") ?? new())];

    public TierDataLoader() { }

    public static TierDataLoader Instance => App.State<TierDataLoader>();

    public static StructTierInfo GetTier(int tier) =>
        Instance._tiers.ElementAtOrDefault(tier) ?? Missing<StructTierInfo>($"tier {tier}");

    public static StructLadderInfo GetLadder(int tier, int ladder) =>
        GetTier(tier).m_ListCurrentladderInfo.ElementAtOrDefault(ladder) ?? Missing<StructLadderInfo>($"ladder {ladder} of tier {tier}");

    public static StructFightInfo GetFight(int tier, int ladder, int fight) =>
        GetLadder(tier, ladder).m_ListFightInfo.ElementAtOrDefault(fight) ?? Missing<StructFightInfo>($"fight {fight} of ladder {ladder} of tier {tier}");

    static StructTierInfo? ReadTier(string path)
    {
        GameTable file = GameTable.Open(path + ".txt");
        bool isGood = file.Line(0).Enum(0, "tier", out eTiers number) & file.Line(1).Int(0, "number of ladders", out int ladders);
        if (!isGood)
            return null;

        StructTierInfo tier = new() { m_eTierNumber = number, m_iNoOfLadders = ladders };
        for (int i = 0; i < XpLines; i++)
            tier.m_ListLevelBasedXpInfo.Add(new LevelBasedXp(file.Line(FirstXpLine + i)));

        GameTable ladderFile = GameTable.Open(path + "_Ladders.txt");
        tier.m_ListCurrentladderInfo.AddRange(new LadderFileReader(ladderFile).Read());
        return tier.m_ListCurrentladderInfo.Count == 0 ? null : tier;
    }

    static T Missing<T>(string what) where T : new()
    {
        Log.Error($"The career has no {what}");
        return new T();
    }
}
