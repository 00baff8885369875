using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>The ambient light on robots, as spherical harmonics.</summary>
public sealed class IrradianceEnvMap : Component
{
    /// <summary>The factors of the first nine spherical harmonics.</summary>
    const float C0 = 0.28209478f, C1 = 0.32573497f, C2 = 0.2731371f, C3 = 0.07884789f;

    /// <summary>Red, green and blue of the first coefficient, then of the second, and so on.</summary>
    public float[] coeff { get; } = new float[27];

    /// <summary>What the shader needs, each for red, green and blue: first the constant and linear terms, then the quadratic ones. Null before the place has a light.</summary>
    public Vector4[]? Sums { get; private set; }

    /// <summary>Lights the robots like one in the middle of the ring.</summary>
    public void TakeFrom(LightKey light)
    {
        LightProbes.Of(light).CopyTo(coeff, 0);
        Sums = new Vector4[6];
        for (int color = 0; color < 3; color++)
        {
            float Of(int term) => coeff[3 * term + color];
            Sums[color] = new(-C1 * Of(3), -C1 * Of(1), C1 * Of(2), C0 * Of(0) - C3 * Of(6));
            Sums[color + 3] = new(C2 * Of(4), -C2 * Of(5), 3 * C3 * Of(6), -C2 * Of(7));
        }
    }
}
