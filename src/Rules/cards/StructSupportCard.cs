namespace Clankdown.Game;

/// <summary>What a support card does and for whom.</summary>
public sealed class StructSupportCard
{
    public eSupportCardID m_eSupportCardId = eSupportCardID.None;
    public eSupportCardType m_eSupportCardType = eSupportCardType.None;
    public eSupportCardInfluenceType m_eSupportCardInfluenceType;
    public float m_fPercentage;
    public List<eRobotCardName> m_RobotNameList = [];

    public eSupportCardID SupportCardId { get => m_eSupportCardId; set => m_eSupportCardId = value; }
    public eSupportCardType SupportCardType { get => m_eSupportCardType; set => m_eSupportCardType = value; }
    public eSupportCardInfluenceType SupportCardInfluenceType { get => m_eSupportCardInfluenceType; set => m_eSupportCardInfluenceType = value; }
    public float Percentage { get => m_fPercentage; set => m_fPercentage = value; }
    public List<eRobotCardName> RobotNameList { get => m_RobotNameList; set => m_RobotNameList = value; }

    public void PrintData() { }

    public bool AppliesTo(eRobotCardName robot) => TimesFor(robot) > 0;

    /// <summary>How often the card counts for a robot: a robot named twice is helped twice.</summary>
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
