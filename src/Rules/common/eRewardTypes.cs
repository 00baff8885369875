namespace Clankdown.Rules;

/// <summary>What a reward consists of.</summary>
public enum eRewardTypes
{
    None = -1,
    RobotCard,
    SupportCard,
    EnergyCard,
    DigiPoint,
    GoldPoint,
    SynergyPack,
    Pack,
    Buff,
    CoinMultiplier,
    DamageMultiplier,
}
