namespace Clankdown.Rules;

/// <summary>A reward for a fight, a ladder or a tier.</summary>
public sealed class StructFightReward : CareerReward
{
    public eFightRewardCatagery m_eRewardCatagery = eFightRewardCatagery.None;

    public StructFightReward()
    {
        m_eTierNumber = eTiers.INVALID_INDEX;
        m_eLadderNumber = eLadders.INVALID_INDEX;
        m_eFightNumber = eFightNumber.INVALID_INDEX;
    }

    public override string ToString() =>
        $"m_eTierNumber {m_eTierNumber} m_eLadderNumber {m_eLadderNumber} m_eFightNumber {m_eFightNumber} m_eRewardCatagery {m_eRewardCatagery} m_eRewardType {m_eRewardType} "
        + $"m_eRobotCardName {m_eRobotCardName} m_eSupportCardName {m_eSupportCardName} m_iQuantity {m_iQuantity} m_eBuffType {m_eBuffType}";
}
