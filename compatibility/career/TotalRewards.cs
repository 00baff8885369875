namespace Clankdown.Compatibility;

/// <summary>What each ladder pays in all.</summary>
public sealed class TotalLadderReward
{
    /// <summary>The rewards by tier.</summary>
    public readonly TotalLadderRewardData[] m_TotalTierRewardData = [.. Career.AllWorks.Select(tier => new TotalLadderRewardData(
        [.. tier.m_ListCurrentladderInfo.Select(ladder => ladder.m_iBonousCoins + ladder.CoinsOfFights), .. new int[Career.MaxLadders - tier.m_iNoOfLadders]]))];

    public static TotalLadderReward Instance => App.State<TotalLadderReward>();
}

/// <summary>Digi points by ladder.</summary>
public sealed record TotalLadderRewardData(int[] m_SilverCoinsQty);

/// <summary>What each tier pays in all.</summary>
public sealed class TotalTierReward
{
    /// <summary>The rewards by tier.</summary>
    public readonly TotalTierRewardData[] m_TotalTierRewardData = [.. Enumerable.Range(0, Career.WorksCount).Select(Total)];

    public static TotalTierReward Instance => App.State<TotalTierReward>();

    static TotalTierRewardData Total(int tier)
    {
        var (gold, digi, cards, buffs) = FightRewardSystem.Instance.TotalOf(tier);
        return new((eTiers)tier, $"{gold}", $"{digi}", $"{cards}", $"{buffs}", $"{Career.AllWorks[tier].m_iNoOfLadders}", "1");
    }
}

public sealed record TotalTierRewardData(
    eTiers m_TierId, string m_GoldCoinsQty, string m_SilverCoinsQty, string m_CardsQty, string m_ModsQty, string m_LadderChestQty, string m_TierChestQty);

/// <summary>What equal chances cost against each tier's rivals.</summary>
public sealed class EqualizeCost
{
    /// <summary>The costs by tier.</summary>
    public readonly EqualizeCostData[] m_EqualizeCostData = [.. Career.AllWorks.Select(tier => new EqualizeCostData(tier.EqualizeCosts))];

    public static EqualizeCost Instance => App.State<EqualizeCost>();
}

/// <summary>Gold for one, two and three robots.</summary>
public sealed record EqualizeCostData(int[] equalize_cost);
