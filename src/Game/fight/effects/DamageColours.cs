using System.Numerics;
using static Clankdown.Rules.eDamageType;

namespace Clankdown.Game;

/// <summary>The colours of floating damage numbers, from top to bottom.</summary>
public static class DamageColours
{
    static readonly (Vector4 Top, Vector4 Bottom)
        Blow = (new Rgb(0, 150, 255).Color, new Rgb(0, 190, 255).Color),
        Special = (new Rgb(255, 255, 0).Color, new Rgb(255, 121, 0).Color),
        Gain = (new Rgb(251, 255, 0).Color, new Rgb(0, 255, 55).Color),
        Loss = (new Rgb(255, 90, 0).Color, new Rgb(255, 0, 0).Color);

    public static (Vector4 Top, Vector4 Bottom) Of(eDamageType type) => type switch
    {
        special or passive_special => Special,
        passive_time_based_increase or game_modifier_time_based_increase or passive_spp_increase => Gain,
        passive_time_based_decrease or game_modifier_time_based_decrease or passive_spp_decrease => Loss,
        _ => Blow,
    };
}
