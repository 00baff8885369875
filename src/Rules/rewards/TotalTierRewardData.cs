namespace Clankdown.Rules;

/// <summary>Amounts for display.</summary>
public sealed record TotalTierRewardData(
    eTiers m_TierId, string m_GoldCoinsQty, string m_SilverCoinsQty, string m_CardsQty, string m_ModsQty, string m_LadderChestQty, string m_TierChestQty);
