namespace Clankdown.Compatibility;

/// <summary>A reward for watching a reel.</summary>
public sealed class AdmonetizationRewardStructure : CareerReward
{
    /// <summary>How often a player must have lost here to get it.</summary>
    public int m_Attempts;
    public string m_ScreenNames = "";
    public float m_fCoinMultiplier, m_fDamageMultiplier;

    public AdmonetizationRewardStructure() =>
        (m_eTierNumber, m_eLadderNumber, m_eFightNumber) = (eTiers.ANY_TIER, eLadders.ANY_LADDER, eFightNumber.ANY_FIGHT);

    public override string ToString() =>
        $"m_eTierNumber {m_eTierNumber} m_eLadderNumber {m_eLadderNumber} m_eFightNumber {m_eFightNumber}  m_eRewardType {m_eRewardType} m_eRobotCardName {m_eRobotCardName} "
        + $"m_eSupportCardName {m_eSupportCardName} m_iQuantity {m_iQuantity} m_eBuffType {m_eBuffType}";
}
