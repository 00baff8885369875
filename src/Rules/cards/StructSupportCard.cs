namespace Clankdown.Rules;

/// <summary>What a support card does and for whom.</summary>
public sealed class StructSupportCard
{
    public eSupportCardID m_eSupportCardId = eSupportCardID.None;
    public eSupportCardType m_eSupportCardType = eSupportCardType.None;
    public float m_fPercentage;

    /// <summary>Empty: all robots.</summary>
    public List<eRobotCardName> m_RobotNameList = [];

    public eSupportCardInfluenceType m_eSupportCardInfluenceType =>
        m_RobotNameList.Count == 0 ? eSupportCardInfluenceType.All_Robots : eSupportCardInfluenceType.Catagery_Robots;

    public bool AppliesTo(eRobotCardName robot) => TimesFor(robot) > 0;

    /// <summary>How often the card applies to a robot: a table may name one twice, to help it twice.</summary>
    public int TimesFor(eRobotCardName robot) => m_RobotNameList.Count == 0 ? 1 : m_RobotNameList.Count(name => name == robot);
}

/// <summary>What a support card does.</summary>
public enum eSupportCardType
{
    None = -1,
    Health,
    Damage,
    XP,
    Battery_Regeneration,
    coins,
    any,
}

/// <summary>Whom a support card helps.</summary>
public enum eSupportCardInfluenceType
{
    All_Robots,
    Catagery_Robots,
}
