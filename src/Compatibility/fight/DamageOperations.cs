using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older operations on damage numbers.</summary>
public static class DamageOperations
{
    extension(Globals)
    {
        public static Vector4 GetDamageColor(eDamageType type) => type switch
        {
            eDamageType.lp_hp => DamageColours.NormalMoveDamage,
            eDamageType.special => DamageColours.SpecialMoveDamage,
            eDamageType.passive_lp_hp => DamageColours.PassiveSkillDamage,
            eDamageType.passive_special => DamageColours.PassiveSkillSpecialMoveDamage,
            eDamageType.passive_time_based_increase or eDamageType.game_modifier_time_based_increase => DamageColours.ContinuesHealthIncreaseColor,
            eDamageType.passive_time_based_decrease or eDamageType.game_modifier_time_based_decrease => DamageColours.ContinuesHealthDecreaseColor,
            eDamageType.passive_spp_increase => DamageColours.PassiveSkillSppIncrease,
            eDamageType.passive_spp_decrease => DamageColours.PassiveSkillSppDecrease,
            _ => Vector4.One,
        };
    }
}
