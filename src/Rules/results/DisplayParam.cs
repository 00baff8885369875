namespace Clankdown.Rules;

/// <summary>What a fight has brought one robot: how it was before, and how it is now.</summary>
public sealed class DisplayParam
{
    /// <summary>Experience gained, without the bonus of support cards.</summary>
    public float m_XpGained { get; internal set; }

    /// <summary>The bonus of support cards.</summary>
    public float m_BoostedXP { get; internal set; }

    /// <summary>The experience before the fight.</summary>
    public float m_CurrentXP { get; internal set; }

    /// <summary>The level before the fight.</summary>
    public int m_CurrentLevel { get; internal set; }

    public int m_FinalLevel { get; internal set; }
    public int CurrentArmor { get; internal set; }
    public int FinalArmor { get; internal set; }
    public int CurrentPower { get; internal set; }
    public int FinalPower { get; internal set; }

    /// <summary>Whether the fight has brought at least one level.</summary>
    public bool ShowLevelUp => m_FinalLevel > m_CurrentLevel;

    /// <summary>Whether the robot had reached its maximum level before.</summary>
    public bool isMaxLevelReached { get; internal set; }

    /// <summary>Whether the robot has just reached its maximum level.</summary>
    public bool showMaxLevelReached { get; internal set; }

    /// <summary>The specials that were unlocked.</summary>
    public List<eSpecialPowerType> NewSpecials { get; } = [];
}
