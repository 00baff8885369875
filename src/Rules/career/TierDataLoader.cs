namespace Clankdown.Rules;

/// <summary>Reads one tier of the career at a time.</summary>
public sealed class TierDataLoader
{
    const int FirstXpLine = 2;
    const int XpLines = 4;

    public const string strBaseTierDatapath = "TierData/";

    TierDataLoader() { }

    public static TierDataLoader Instance => Single<TierDataLoader>.It ??= new();

    /// <summary>The current tier; an empty one before the first load.</summary>
    public StructTierInfo CurrentTierInfo { get; private set; } = new();

    /// <summary>Switches to another tier once both of its files have been read; until then the old one stays.</summary>
    public void LoadLadderData(int tier)
    {
        if (tier == (int)CurrentTierInfo.m_eTierNumber)
        {
            Log.Warning("trying to load same tier data no need to load again");
            return;
        }

        if (ReadTier(strBaseTierDatapath + (eTiers)tier) is { } read)
            CurrentTierInfo = read;
    }

    /// <summary>A ladder of the loaded tier, by its index. One that does not exist is logged and empty.</summary>
    public StructLadderInfo GetLadderInfo(int ladder) =>
        CurrentTierInfo.m_ListCurrentladderInfo.ElementAtOrDefault(ladder) ?? Missing<StructLadderInfo>($"ladder {ladder}");

    public StructFightInfo GetFightInfo(int ladder, int fight) =>
        GetLadderInfo(ladder).m_ListFightInfo.ElementAtOrDefault(fight) ?? Missing<StructFightInfo>($"fight {fight} of ladder {ladder}");

    /// <summary>The number of fights of a ladder, even of a tier that is not loaded.</summary>
    public static int CountFights(eTiers tier, int ladder)
    {
        StructTierInfo? asked = Instance.CurrentTierInfo is var loaded && loaded.m_eTierNumber == tier ? loaded : ReadTier($"{strBaseTierDatapath}{tier}");
        return asked?.m_ListCurrentladderInfo.ElementAtOrDefault(ladder)?.m_ListFightInfo.Count ?? 0;
    }

    /// <summary>The second line of a tier's own file.</summary>
    internal static int ReadNoOfLadders(eTiers tier)
    {
        GameTable.Open($"{strBaseTierDatapath}{tier}.txt").Line(1).Int(0, "number of ladders", out int ladders);
        return ladders;
    }

    static StructTierInfo? ReadTier(string path)
    {
        GameTable file = GameTable.Open(path + ".txt");
        if (!file.Line(0).Enum(0, "tier", out eTiers number) | !file.Line(1).Int(0, "number of ladders", out int ladders))
            return null;

        StructTierInfo tier = new() { m_eTierNumber = number, m_iNoOfLadders = ladders };
        for (int i = 0; i < XpLines; i++)
            tier.m_ListLevelBasedXpInfo.Add(new LevelBasedXp(file.Line(FirstXpLine + i)));

        GameTable ladderFile = GameTable.Open(path + "_Ladders.txt");
        tier.m_ListCurrentladderInfo.AddRange(new LadderFileReader(ladderFile).Read());
        return tier.m_ListCurrentladderInfo.Count == 0 ? null : tier;
    }

    T Missing<T>(string what) where T : new()
    {
        Log.Error($"{CurrentTierInfo.m_eTierNumber} has no {what}");
        return new T();
    }
}
