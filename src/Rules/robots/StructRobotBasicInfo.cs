namespace Clankdown.Rules;

/// <summary>The public data of a robot.</summary>
public sealed class StructRobotBasicInfo
{
    public eRobotCardName robotName = eRobotCardName.none;
    public eRobotCardTypes cardType;
    public float health;
    public float damage;
    public int level = 1;
    public int MaxLevel;

    /// <summary>Nobody hears of it before it is won.</summary>
    public bool IsSecret;

    /// <summary>Joins players who sign the visitors' book.</summary>
    public bool IsGift;

    public float Stats => damage + health;

    /// <summary>Armour and power at the highest level and rank.</summary>
    public APS GetMaxAPS() => GameCalculation.Instance.Grown(health, damage, cardType, MaxLevel, (eRobotRanks)GameCalculation.MaxPromotionsAvailable);
}
