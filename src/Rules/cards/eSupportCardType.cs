namespace Clankdown.Rules;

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
