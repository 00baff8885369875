/*
 * Keeps one day's reward as separate fields, from which Gift and ToString are worked out anew at
 * each use, so both follow later changes.
 */
namespace Clankdown.Rules;

/// <summary>One day of the daily login reward.</summary>
public sealed class Reward
{
    public int m_iDay = -1;
    public eRewardTypes m_eType = eRewardTypes.None;
    public int m_iQuantity;
    public bool m_bIsRewardClaimed;
    public eRobotStatus m_ePurchaseStatus = eRobotStatus.None;
    public eRobotCardTypes m_eRobotCardType = eRobotCardTypes.any;
    public eSupportCardType m_eSupportCardType = eSupportCardType.None;
    public eRobotCardName m_eRobotCardName = eRobotCardName.none;
    public eSupportCardID m_eSupportCardName = eSupportCardID.None;
    public eBuffs m_eBuffType = eBuffs.NONE;

    internal Gift Gift => new Gift(m_eType, m_eRobotCardName, m_eSupportCardName, m_eBuffType, m_iQuantity).Single;

    /// <summary>
    /// The order differs from that of the fields above: the quantity and the claimed flag follow
    /// the card names. The type is written as a number, the other enums by name.
    /// </summary>
    public override string ToString() => string.Join(SavedRecord.Separator,
        m_iDay, (int)m_eType, m_ePurchaseStatus, m_eRobotCardType, m_eSupportCardType, m_eRobotCardName, m_eSupportCardName,
        m_iQuantity, m_bIsRewardClaimed ? 1 : 0, m_eBuffType);
}
