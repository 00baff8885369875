namespace Clankdown.Rules;

/// <summary>Digi points by ladder.</summary>
public sealed record TotalLadderRewardData(int[] m_SilverCoinsQty);
