namespace Clankdown.Rules;

/// <summary>A robot at level 1: a row of roster.csv. The initial values are those of an ordinary robot.</summary>
public sealed record StructRobotBasicInfo
{
    public eRobotCardName robotName = eRobotCardName.none;
    public eRobotCardTypes cardType;
    public float health = 600;
    public float damage = 30;
    public int MaxLevel = 20;

    /// <summary>Its fighting style: the rows of styles.csv that hold for it.</summary>
    public string Style = "brawler";

    public RobotHitReachType Reach;
    public eRobotSoundType Sound;

    /// <summary>Its collider, in metres. Other robots keep clear of the outer radius.</summary>
    public float InnerRadius = 0.33f, OuterRadius = 0.5f, BodyHeight = 1.8f;

    /// <summary>
    /// How high its node is, at which the fight's camera looks, and how far above the floor its pelvis stops when it falls.
    /// The picture of the robot always stands on the floor.
    /// </summary>
    public float NodeHeight, FallHeight = 0.3f;

    /// <summary>Nobody hears of it before it is won.</summary>
    public bool IsSecret;

    /// <summary>Joins players who sign the visitors' book.</summary>
    public bool IsGift;

    public float Stats => damage + health;

    /// <summary>Armour and power at the highest level and rank.</summary>
    public APS GetMaxAPS() => GameCalculation.Instance.GetAPS(robotName, MaxLevel, eRobotRanks.Elite5);
}
