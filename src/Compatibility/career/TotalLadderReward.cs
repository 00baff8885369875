namespace Clankdown.Compatibility;

/// <summary>The sum that each ladder pays, in the file of earlier versions.</summary>
public sealed class TotalLadderReward
{
    const string Path = "TotalRewards/total_ladder_reward.txt";

    /// <summary>The rewards by tier.</summary>
    public readonly TotalLadderRewardData[] m_TotalTierRewardData =
        TierTable.Read(Path, Career.WorksCount, row => new TotalLadderRewardData(TierTable.Numbers(row, Career.MaxLadders, "ladder")));

    public static TotalLadderReward Instance => App.State<TotalLadderReward>();
}

/// <summary>Digi points by ladder.</summary>
public sealed record TotalLadderRewardData(int[] m_SilverCoinsQty);
