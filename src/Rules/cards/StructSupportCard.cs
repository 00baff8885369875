namespace Clankdown.Rules;

/// <summary>What a support card does and for whom.</summary>
public sealed class StructSupportCard
{
    public eSupportCardID m_eSupportCardId = eSupportCardID.None;
    public eSupportCardType m_eSupportCardType = eSupportCardType.None;
    public float m_fPercentage;

    /// <summary>Empty: all robots.</summary>
    public List<eRobotCardName> m_RobotNameList = [];

    public bool IsForAll => m_RobotNameList.Count == 0;

    /// <summary>The robot that it was made for; none if it is for all.</summary>
    public eRobotCardName Robot => m_RobotNameList.FirstOrDefault(eRobotCardName.none);

    /// <summary>Whether the player has it.</summary>
    public bool IsOwned => m_eSupportCardId.IsOwned;

    /// <summary>Whether it counts double in the next fights.</summary>
    public bool IsOverclocked => Saved.Game.Boosts.Contains(m_eSupportCardId);

    public bool Helps(eRobotCardName robot) => IsForAll || m_RobotNameList.Contains(robot);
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
