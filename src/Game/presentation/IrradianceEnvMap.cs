using System.Numerics;

namespace Clankdown.Game;

/// <summary>Light from all sides on one thing, as nine figures a colour; its surfaces are told the six sums that they need.</summary>
public sealed class IrradianceEnvMap : Component
{
    // of the first nine spherical harmonics, as light that a matt surface gathers
    const float C0 = 0.28209478f, C1 = 0.32573497f, C2 = 0.2731371f, C3 = 0.07884789f;

    /// <summary>Red, green and blue of the first figure, then of the second, and so on.</summary>
    public float[] coeff { get; } = new float[27];

    protected override void OnStep()
    {
        foreach (Material material in Node.Get<Model>()?.Materials ?? [])
            for (int color = 0; color < 3; color++)
            {
                float Of(int figure) => coeff[3 * figure + color];
                material.Values["cA" + "rgb"[color]] = new(-C1 * Of(3), -C1 * Of(1), C1 * Of(2), C0 * Of(0) - C3 * Of(6));
                material.Values["cB" + "rgb"[color]] = new(C2 * Of(4), -C2 * Of(5), 3 * C3 * Of(6), -C2 * Of(7));
            }
    }
}
