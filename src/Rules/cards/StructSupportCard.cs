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

    /// <summary>How often the card applies to a robot: one that is named twice is helped twice.</summary>
    public int TimesFor(eRobotCardName robot)
    {
        if (m_eSupportCardInfluenceType == eSupportCardInfluenceType.All_Robots)
            return 1;

        int times = 0;
        foreach (eRobotCardName name in m_RobotNameList)
            if (name == robot)
                times++;
        return times;
    }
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
