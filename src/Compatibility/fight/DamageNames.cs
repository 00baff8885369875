using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Damage numbers of one colour. Today's change theirs from top to bottom.</summary>
public static class DamageNames
{
    extension(DamageColours)
    {
        public static Vector4 NormalMoveDamage => new Rgb(255, 255, 255).Color;
        public static Vector4 SpecialMoveDamage => new Rgb(0, 150, 212).Color;
        public static Vector4 PassiveSkillDamage => new Rgb(255, 0, 0).Color;
        public static Vector4 PassiveSkillSpecialMoveDamage => new Rgb(0, 150, 212).Color;
        public static Vector4 ContinuesHealthIncreaseColor => new Rgb(45, 251, 1).Color;
        public static Vector4 ContinuesHealthDecreaseColor => new Rgb(255, 255, 255).Color;
        public static Vector4 PassiveSkillSppIncrease => new Rgb(0, 255, 0).Color;
        public static Vector4 PassiveSkillSppDecrease => new Rgb(255, 0, 0).Color;
    }

    extension(Damage damage)
    {
        public Vector4 textColor => Vector4.One;
    }

    extension(Globals)
    {
        public static string[] Split(string text, string separator, bool lowerCase = false) =>
            (lowerCase ? text.ToLowerInvariant() : text).Split(separator, StringSplitOptions.TrimEntries);
        public static Vector4 GetDamageGradientColorTop(eDamageType type) => new Damage(0, type).gradientTop;
        public static Vector4 GetDamageGradientColorBottom(eDamageType type) => new Damage(0, type).gradientBottom;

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
