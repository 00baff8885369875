namespace Clankdown.Rules;

/// <summary>The sum that each tier pays, for display.</summary>
public sealed class TotalTierReward
{
    const string Path = "TotalRewards/total_tier_reward.txt";

    /// <summary>The rewards by tier.</summary>
    public readonly TotalTierRewardData[] m_TotalTierRewardData = TierTable.Read(Path, Career.WorksCount, ReadRow);

    public static TotalTierReward Instance => App.State<TotalTierReward>();

    static TotalTierRewardData ReadRow(TableRow row)
    {
        row.Enum(0, "tier", out eTiers tier);
        return new TotalTierRewardData(tier, row[1], row[2], row[3], row[4], row[5], row[6]);
    }
}

/// <summary>Amounts for display.</summary>
public sealed record TotalTierRewardData(
    eTiers m_TierId, string m_GoldCoinsQty, string m_SilverCoinsQty, string m_CardsQty, string m_ModsQty, string m_LadderChestQty, string m_TierChestQty);
