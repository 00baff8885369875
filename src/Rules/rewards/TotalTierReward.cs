namespace Clankdown.Rules;

/// <summary>The sum that each tier pays, for display.</summary>
public sealed class TotalTierReward
{
    const string Path = "TotalRewards/total_tier_reward.txt";

    /// <summary>The rewards by tier.</summary>
    public readonly TotalTierRewardData[] m_TotalTierRewardData = TierTable.Read(Path, Career.Works, ReadRow);

    public static TotalTierReward Instance => Single<TotalTierReward>.It ??= new();

    static TotalTierRewardData ReadRow(TableRow row)
    {
        row.Enum(0, "tier", out eTiers tier);
        return new TotalTierRewardData(tier, row[1], row[2], row[3], row[4], row[5], row[6]);
    }
}
