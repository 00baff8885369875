namespace Clankdown.Rules;

/// <summary>One robot before and after a fight, and how far the result screen has shown it.</summary>
public sealed class DisplayParam
{
    /// <summary>Experience gained, without what support cards add; the bar drains it.</summary>
    public float m_XpGained;

    /// <summary>What support cards add.</summary>
    public float m_BoostedXP;

    public int m_FinalLevel;
    public int CurrentArmor;
    public int FinalArmor;
    public int CurrentPower;
    public int FinalPower;

    /// <summary>The fight has brought at least one level.</summary>
    public bool ShowLevelUp;

    /// <summary>The special that came with it.</summary>
    public eSpecialPowerType? NewSpecial;

    /// <summary>The robot had no level left to reach.</summary>
    public bool isMaxLevelReached;

    /// <summary>Whether the robot has reached its last level just now.</summary>
    public bool showMaxLevelReached;

    // as shown now
    public int m_CurrentLevel;
    public float m_CurrentXP;

    /// <summary>A second.</summary>
    public float m_XPAnimSpeed;
}
