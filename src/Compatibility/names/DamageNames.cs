using System.ComponentModel;
using System.Numerics;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for damage numbers.</summary>
[EditorBrowsable(Never)]
public static class DamageNames
{
    extension(DamageColours)
    {
        [EditorBrowsable(Never)] public static Vector4 NormalMoveDamage => new Rgb(255, 255, 255).Color;
        [EditorBrowsable(Never)] public static Vector4 SpecialMoveDamage => new Rgb(0, 150, 212).Color;
        [EditorBrowsable(Never)] public static Vector4 PassiveSkillDamage => new Rgb(255, 0, 0).Color;
        [EditorBrowsable(Never)] public static Vector4 PassiveSkillSpecialMoveDamage => new Rgb(0, 150, 212).Color;
        [EditorBrowsable(Never)] public static Vector4 ContinuesHealthIncreaseColor => new Rgb(45, 251, 1).Color;
        [EditorBrowsable(Never)] public static Vector4 ContinuesHealthDecreaseColor => new Rgb(255, 255, 255).Color;
        [EditorBrowsable(Never)] public static Vector4 PassiveSkillSppIncrease => new Rgb(0, 255, 0).Color;
        [EditorBrowsable(Never)] public static Vector4 PassiveSkillSppDecrease => new Rgb(255, 0, 0).Color;
    }

    extension(Damage damage)
    {
        [EditorBrowsable(Never)] public Vector4 textColor => Vector4.One;
    }

    extension(Globals)
    {
        [EditorBrowsable(Never)]
        public static string[] Split(string text, string separator, bool lowerCase = false) =>
            (lowerCase ? text.ToLowerInvariant() : text).Split(separator, StringSplitOptions.TrimEntries);
        [EditorBrowsable(Never)] public static Vector4 GetDamageGradientColorTop(eDamageType type) => new Damage(0, type).gradientTop;
        [EditorBrowsable(Never)] public static Vector4 GetDamageGradientColorBottom(eDamageType type) => new Damage(0, type).gradientBottom;
    }
}
