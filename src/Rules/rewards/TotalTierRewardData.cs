namespace Clankdown.Rules;

/// <summary>Amounts as they are shown.</summary>
public sealed record TotalTierRewardData(
    eTiers m_TierId, string m_GoldCoinsQty, string m_SilverCoinsQty, string m_CardsQty, string m_ModsQty, string m_LadderChestQty, string m_TierChestQty);
