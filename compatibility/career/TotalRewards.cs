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

/// <summary>The sum that each tier pays, in the file of earlier versions.</summary>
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

/// <summary>Amounts in the file of earlier versions.</summary>
public sealed record TotalTierRewardData(
    eTiers m_TierId, string m_GoldCoinsQty, string m_SilverCoinsQty, string m_CardsQty, string m_ModsQty, string m_LadderChestQty, string m_TierChestQty);
