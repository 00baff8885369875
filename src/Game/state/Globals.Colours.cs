/*
 * Maps each kind of damage to the colours of its number: one flat colour, and a gradient given as
 * a top and a bottom colour. The two mappings are separate switches over eDamageType, so a new
 * kind needs a case in both, or it comes out white. Everything is constant and built once by
 * Colour, as red, green, blue and alpha from 0 to 1.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>Colours of floating damage numbers.</content>
public static partial class Globals
{
    public static readonly Vector4 NormalMoveDamage = Colour(255, 255, 255);
    public static readonly Vector4 SpecialMoveDamage = Colour(0, 150, 212);
    public static readonly Vector4 PassiveSkillDamage = Colour(255, 0, 0);
    public static readonly Vector4 PassiveSkillSpecialMoveDamage = Colour(0, 150, 212);
    public static readonly Vector4 ContinuesHealthIncreaseColor = Colour(45, 251, 1);
    public static readonly Vector4 ContinuesHealthDecreaseColor = Colour(255, 255, 255);
    public static readonly Vector4 PassiveSkillSppIncrease = Colour(0, 255, 0);
    public static readonly Vector4 PassiveSkillSppDecrease = Colour(255, 0, 0);

    /// <summary>
    /// Has to stand before Untinted: static fields are set in the order of the text, and Untinted
    /// would otherwise copy a zero vector.
    /// </summary>
    static readonly Vector4 White = Vector4.One;
    static readonly (Vector4 Top, Vector4 Bottom) Untinted = (White, White);
    static readonly (Vector4 Top, Vector4 Bottom) Hit = (Colour(0, 150, 255), Colour(0, 190, 255));
    static readonly (Vector4 Top, Vector4 Bottom) Special = (Colour(255, 255, 0), Colour(255, 121, 0));
    static readonly (Vector4 Top, Vector4 Bottom) Gain = (Colour(251, 255, 0), Colour(0, 255, 55));
    static readonly (Vector4 Top, Vector4 Bottom) Loss = (Colour(255, 90, 0), Colour(255, 0, 0));

    public static Vector4 GetDamageColor(eDamageType type) => type switch
    {
        eDamageType.lp_hp => NormalMoveDamage,
        eDamageType.special => SpecialMoveDamage,
        eDamageType.passive_lp_hp => PassiveSkillDamage,
        eDamageType.passive_special => PassiveSkillSpecialMoveDamage,
        eDamageType.passive_time_based_increase or eDamageType.game_modifier_time_based_increase => ContinuesHealthIncreaseColor,
        eDamageType.passive_time_based_decrease or eDamageType.game_modifier_time_based_decrease => ContinuesHealthDecreaseColor,
        eDamageType.passive_spp_increase => PassiveSkillSppIncrease,
        eDamageType.passive_spp_decrease => PassiveSkillSppDecrease,
        _ => White,
    };

    public static Vector4 GetDamageGradientColorTop(eDamageType type) => Gradient(type).Top;
    public static Vector4 GetDamageGradientColorBottom(eDamageType type) => Gradient(type).Bottom;

    /// <summary>
    /// Groups the kinds more coarsely than GetDamageColor does. For example, lp_hp and
    /// passive_lp_hp are white and red there, but share the blue Hit here.
    /// </summary>
    static (Vector4 Top, Vector4 Bottom) Gradient(eDamageType type) => type switch
    {
        eDamageType.lp_hp or eDamageType.passive_lp_hp => Hit,
        eDamageType.special or eDamageType.passive_special => Special,
        eDamageType.passive_time_based_increase or eDamageType.passive_spp_increase or eDamageType.game_modifier_time_based_increase => Gain,
        eDamageType.passive_time_based_decrease or eDamageType.passive_spp_decrease or eDamageType.game_modifier_time_based_decrease => Loss,
        _ => Untinted,
    };

    /// <summary>
    /// Takes parts from 0 to 255 without checking them. The divisor must be a float: 150 / 255f is
    /// about 0.588, while whole numbers would give 0. Alpha is 1, so the colour is opaque.
    /// </summary>
    static Vector4 Colour(int red, int green, int blue) => new(red / 255f, green / 255f, blue / 255f, 1);
}
