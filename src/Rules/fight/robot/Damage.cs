namespace Clankdown.Rules;

/// <summary>A floating damage number over a robot.</summary>
public readonly struct Damage(float value, eDamageType type)
{
    public readonly eDamageType type = type;
    public readonly float value = Math.Abs(value);
}

/// <summary>Causes of a change of health; each colours the floating number.</summary>
public enum eDamageType
{
    none,
    lp_hp,
    special,
    passive_lp_hp,
    passive_special,
    passive_time_based_increase,
    passive_time_based_decrease,
    passive_spp_increase,
    passive_spp_decrease,
    game_modifier_time_based_increase,
    game_modifier_time_based_decrease,
    max,
}
