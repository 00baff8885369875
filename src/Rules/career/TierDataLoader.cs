namespace Clankdown.Rules;

/// <summary>The career: its tiers, their ladders and the fights on those, all counted from 0. What does not exist is logged and empty.</summary>
public sealed class TierDataLoader
{
    internal readonly List<StructTierInfo> Tiers = [.. (Content.Load<DataFile>("tables/tiers")?.Rows ?? []).Select(StructTierInfo.Read)];

    public static TierDataLoader Instance => App.State<TierDataLoader>();

    public static StructTierInfo GetTier(int tier) =>
        Instance.Tiers.ElementAtOrDefault(tier) ?? Missing<StructTierInfo>($"tier {tier}");

    public static StructLadderInfo GetLadder(int tier, int ladder) =>
        GetTier(tier).m_ListCurrentladderInfo.ElementAtOrDefault(ladder) ?? Missing<StructLadderInfo>($"ladder {ladder} of tier {tier}");

    public static StructFightInfo GetFight(int tier, int ladder, int fight) =>
        GetLadder(tier, ladder).m_ListFightInfo.ElementAtOrDefault(fight) ?? Missing<StructFightInfo>($"fight {fight} of ladder {ladder} of tier {tier}");

    static T Missing<T>(string what) where T : new()
    {
        Log.Error($"The career has no {what}");
        return new T();
    }
}
