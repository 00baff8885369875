using System.Numerics;

namespace Clankdown.Game;

/// <summary>Colours of floating damage numbers, from top to bottom.</summary>
public static class DamageColours
{
    public static readonly Vector4 gradient_lphp_top = new Rgb(0, 150, 255).Color, gradient_lphp_bottom = new Rgb(0, 190, 255).Color;
    public static readonly Vector4 gradient_special_top = new Rgb(255, 255, 0).Color, gradient_special_bottom = new Rgb(255, 121, 0).Color;
    public static readonly Vector4 gradient_passive_lphp_top = gradient_lphp_top, gradient_passive_lphp_bottom = gradient_lphp_bottom;
    public static readonly Vector4 gradient_passive_special_top = gradient_special_top, gradient_passive_special_bottom = gradient_special_bottom;
    public static readonly Vector4 gradient_passive_spp_increase_top = new Rgb(251, 255, 0).Color, gradient_passive_spp_increase_bottom = new Rgb(0, 255, 55).Color;
    public static readonly Vector4 gradient_passive_spp_decrease_top = new Rgb(255, 90, 0).Color, gradient_passive_spp_decrease_bottom = new Rgb(255, 0, 0).Color;
    public static readonly Vector4 gradient_time_health_increase_top = gradient_passive_spp_increase_top,
        gradient_time_health_increase_bottom = gradient_passive_spp_increase_bottom;
    public static readonly Vector4 gradient_time_health_decrease_top = gradient_passive_spp_decrease_top,
        gradient_time_health_decrease_bottom = gradient_passive_spp_decrease_bottom;

    extension(Damage damage)
    {
        public Vector4 gradientTop => ColoursOf(damage.type).Top;
        public Vector4 gradientBottom => ColoursOf(damage.type).Bottom;
    }

    static (Vector4 Top, Vector4 Bottom) ColoursOf(eDamageType type) => type switch
    {
        eDamageType.lp_hp => (gradient_lphp_top, gradient_lphp_bottom),
        eDamageType.special => (gradient_special_top, gradient_special_bottom),
        eDamageType.passive_lp_hp => (gradient_passive_lphp_top, gradient_passive_lphp_bottom),
        eDamageType.passive_special => (gradient_passive_special_top, gradient_passive_special_bottom),
        eDamageType.passive_time_based_increase or eDamageType.game_modifier_time_based_increase =>
            (gradient_time_health_increase_top, gradient_time_health_increase_bottom),
        eDamageType.passive_time_based_decrease or eDamageType.game_modifier_time_based_decrease =>
            (gradient_time_health_decrease_top, gradient_time_health_decrease_bottom),
        eDamageType.passive_spp_increase => (gradient_passive_spp_increase_top, gradient_passive_spp_increase_bottom),
        eDamageType.passive_spp_decrease => (gradient_passive_spp_decrease_top, gradient_passive_spp_decrease_bottom),
        _ => (Vector4.One, Vector4.One),
    };
}
