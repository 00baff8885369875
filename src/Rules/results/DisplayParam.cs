namespace Clankdown.Rules;

/// <summary>One robot before and after a fight, and how much of that the result screen has animated.</summary>
public sealed class DisplayParam
{
    /// <summary>Experience gained, without the bonus of support cards; the bar drains it.</summary>
    public float m_XpGained;

    /// <summary>The bonus of support cards.</summary>
    public float m_BoostedXP;

    public int m_FinalLevel;
    public int CurrentArmor;
    public int FinalArmor;
    public int CurrentPower;
    public int FinalPower;

    /// <summary>Whether the fight has brought at least one level.</summary>
    public bool ShowLevelUp;

    /// <summary>The specials that were unlocked.</summary>
    public List<eSpecialPowerType> NewSpecials = [];

    /// <summary>Whether the robot had reached its maximum level before.</summary>
    public bool isMaxLevelReached;

    /// <summary>Whether the robot has just reached its maximum level.</summary>
    public bool showMaxLevelReached;

    // as shown now
    public int m_CurrentLevel;
    public float m_CurrentXP;

    /// <summary>Per second.</summary>
    public float m_XPAnimSpeed;
}
