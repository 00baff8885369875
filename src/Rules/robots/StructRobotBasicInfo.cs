namespace Clankdown.Rules;

/// <summary>A robot at level 1: a row of roster.csv.</summary>
public sealed class StructRobotBasicInfo
{
    public eRobotCardName robotName = eRobotCardName.none;
    public eRobotCardTypes cardType;
    public float health;
    public float damage;
    public int level = 1;
    public int MaxLevel;

    /// <summary>Its fighting style: the rows of styles.csv that hold for it.</summary>
    public string Style = "";

    public RobotHitReachType Reach;
    public eRobotSoundType Sound;

    /// <summary>Its collider, in metres. Other robots keep clear of the outer radius.</summary>
    public float InnerRadius, OuterRadius, BodyHeight;

    /// <summary>Nobody hears of it before it is won.</summary>
    public bool IsSecret;

    /// <summary>Joins players who sign the visitors' book.</summary>
    public bool IsGift;

    public float Stats => damage + health;

    /// <summary>Armour and power at the highest level and rank.</summary>
    public APS GetMaxAPS() => GameCalculation.Instance.Grown(health, damage, cardType, MaxLevel, (eRobotRanks)GameCalculation.MaxPromotionsAvailable);
}
