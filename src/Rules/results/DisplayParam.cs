namespace Clankdown.Rules;

/// <summary>What a fight has brought one robot.</summary>
/// <param name="m_XpGained">Experience, without the bonus of support cards.</param>
/// <param name="m_BoostedXP">That bonus.</param>
public sealed record DisplayParam(PlayerRobotCardInfo Robot, float m_XpGained, float m_BoostedXP, RobotProgress Before, RobotProgress After)
{
    /// <summary>Whether the fight has brought at least one level.</summary>
    public bool ShowLevelUp => After.Level > Before.Level;

    /// <summary>The specials that were unlocked.</summary>
    public IEnumerable<eSpecialPowerType> NewSpecials
    {
        get
        {
            for (eSpecialPowerType special = Before.Special + 1; special <= After.Special; special++)
                yield return special;
        }
    }
}

/// <summary>How far a robot has come at one moment.</summary>
/// <param name="Special">The highest that is unlocked.</param>
public sealed record RobotProgress(int Level, bool IsHighestLevel, float XP, APS Strength, eSpecialPowerType Special)
{
    public static RobotProgress Of(PlayerRobotCardInfo robot) =>
        new(robot.CurrentLevel, robot.isMaxLevelReach(), robot.CurrentXP, robot.CurrentAPS, robot.m_objSpecialPower.MaxSPUnlockLevel);
}
