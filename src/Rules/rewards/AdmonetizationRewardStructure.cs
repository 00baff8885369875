namespace Clankdown.Game;

/// <summary>What a reel may pay at some point of the career.</summary>
public sealed class AdmonetizationRewardStructure
{
    public eTiers m_eTierNumber = eTiers.ANY_TIER;
    public eLadders m_eLadderNumber = eLadders.ANY_LADDER;
    public eFightNumber m_eFightNumber = eFightNumber.ANY_FIGHT;
    public eRewardTypes m_eRewardType = eRewardTypes.None;
    public eRobotCardName m_eRobotCardName = eRobotCardName.none;
    public eSupportCardID m_eSupportCardName = eSupportCardID.None;
    public eFightRewardID m_eFightRewardID = (eFightRewardID)(-1);
    public eBuffs m_eBuffType = eBuffs.NONE;

    /// <summary>Players get the reward after losing here at least this often.</summary>
    public int m_Attempts;
    public string m_ScreenNames = "";
    public int m_iQuantity = -1;

    /// <summary>The robots to choose one of, if the reward names none.</summary>
    public List<eRobotCardName>? m_RobotNameList;
    public bool m_NeedToChkAllRobots;
    public eRobotStatus m_eRobotStatus = eRobotStatus.None;
    public eRobotCardTypes m_eRobotCardTypes = eRobotCardTypes.bronze;
    public eSupportCardType m_eSupportCardType = eSupportCardType.None;
    public float m_fCoinMultiplier, m_fDamageMultiplier;

    internal Gift Gift => new Gift(m_eRewardType, m_eRobotCardName, m_eSupportCardName, m_eBuffType, m_iQuantity).Single;

    public void PrintData() => Log.Debug(ToString());

    public override string ToString() =>
        $"m_eTierNumber {m_eTierNumber} m_eLadderNumber {m_eLadderNumber} m_eFightNumber {m_eFightNumber}  m_eRewardType {m_eRewardType} m_eRobotCardName {m_eRobotCardName} "
        + $"m_eSupportCardName {m_eSupportCardName} m_iQuantity {m_iQuantity} m_eBuffType {m_eBuffType}";
}
