namespace Clankdown.Game;

/// <summary>A reward for a fight, a ladder or a tier. Its card may be left to a draw.</summary>
public sealed class StructFightReward
{
    public eTiers m_eTierNumber = eTiers.INVALID_INDEX;
    public eLadders m_eLadderNumber = eLadders.INVALID_INDEX;
    public eFightNumber m_eFightNumber = eFightNumber.INVALID_INDEX;
    public eFightRewardCatagery m_eRewardCatagery = eFightRewardCatagery.None;
    public eRewardTypes m_eRewardType = eRewardTypes.None;
    public eRobotCardName m_eRobotCardName = eRobotCardName.none;
    public eSupportCardID m_eSupportCardName = eSupportCardID.None;
    public eFightRewardID m_eFightRewardID = (eFightRewardID)(-1);
    public eBuffs m_eBuffType = eBuffs.NONE;
    public int m_iQuantity = -1;

    /// <summary>The robots to draw from.</summary>
    public List<eRobotCardName>? m_RobotNameList;

    /// <summary>Draw from all robots, or over all card types.</summary>
    public bool m_NeedToChkAllRobots;

    /// <summary>Which robots' support cards are drawn.</summary>
    public eRobotStatus m_eRobotStatus = eRobotStatus.None;
    public eRobotCardTypes m_eRobotCardTypes = eRobotCardTypes.bronze;
    public eSupportCardType m_eSupportCardType = eSupportCardType.None;

    internal Gift Gift => new Gift(m_eRewardType, m_eRobotCardName, m_eSupportCardName, m_eBuffType, m_iQuantity).Single;

    public void PrintData() => Log.Debug(ToString());

    public override string ToString() =>
        $"m_eTierNumber {m_eTierNumber} m_eLadderNumber {m_eLadderNumber} m_eFightNumber {m_eFightNumber} m_eRewardCatagery {m_eRewardCatagery} m_eRewardType {m_eRewardType} "
        + $"m_eRobotCardName {m_eRobotCardName} m_eSupportCardName {m_eSupportCardName} m_iQuantity {m_iQuantity} m_eBuffType {m_eBuffType}";
}
