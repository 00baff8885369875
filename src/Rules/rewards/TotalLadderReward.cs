namespace Clankdown.Rules;

/// <summary>The sum that each ladder pays, for display.</summary>
public sealed class TotalLadderReward
{
    const string Path = "TotalRewards/total_ladder_reward.txt";

    /// <summary>The rewards by tier.</summary>
    public readonly TotalLadderRewardData[] m_TotalTierRewardData =
        TierTable.Read(Path, Career.Works, row => new TotalLadderRewardData(TierTable.Numbers(row, Career.MaxLadders, "ladder")));

    public static TotalLadderReward Instance => Single<TotalLadderReward>.It ??= new();
}
