using System.Numerics;

namespace Clankdown.Game;

/// <summary>Damage numbers of one colour. Today's change theirs from top to bottom.</summary>
public static class DamageNames
{
    extension(DamageColours)
    {
        public static Vector4 NormalMoveDamage => Colour(255, 255, 255);
        public static Vector4 SpecialMoveDamage => Colour(0, 150, 212);
        public static Vector4 PassiveSkillDamage => Colour(255, 0, 0);
        public static Vector4 PassiveSkillSpecialMoveDamage => Colour(0, 150, 212);
        public static Vector4 ContinuesHealthIncreaseColor => Colour(45, 251, 1);
        public static Vector4 ContinuesHealthDecreaseColor => Colour(255, 255, 255);
        public static Vector4 PassiveSkillSppIncrease => Colour(0, 255, 0);
        public static Vector4 PassiveSkillSppDecrease => Colour(255, 0, 0);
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

    static Vector4 Colour(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f, 1);
}
