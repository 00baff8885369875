using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>Ambient light on an object, as spherical harmonics. Its materials get the six sums that their shader needs.</summary>
public sealed class IrradianceEnvMap : Component
{
    /// <summary>The shader's values, each for red, green and blue: first the constant and linear terms, then the quadratic ones.</summary>
    public static readonly string[] Names = ["cAr", "cAg", "cAb", "cBr", "cBg", "cBb"];

    /// <summary>The factors of the first nine spherical harmonics.</summary>
    internal const float C0 = 0.28209478f, C1 = 0.32573497f, C2 = 0.2731371f, C3 = 0.07884789f;

    bool _isLit;

    /// <summary>Red, green and blue of the first coefficient, then of the second, and so on.</summary>
    public float[] coeff { get; } = new float[27];

    /// <summary>Lights the object like a robot in the middle of the ring. Until then it has no ambient light of its own.</summary>
    public void TakeFrom(LightKey light)
    {
        LightProbes.Of(light).CopyTo(coeff, 0);
        _isLit = true;
    }

    protected override void OnStart()
    {
        _ = Node.Get<Model>()?.Material;                // creates the material if there is none yet
        foreach (Material material in Node.Get<Model>()?.Materials ?? [])
            material.Switch("LIGHT_PROBES", true);
    }

    protected override void OnStep()
    {
        if (!_isLit)
            return;

        foreach (Material material in Node.Get<Model>()?.Materials ?? [])
            for (int color = 0; color < 3; color++)
            {
                float Of(int term) => coeff[3 * term + color];
                material.Values[Names[color]] = new(-C1 * Of(3), -C1 * Of(1), C1 * Of(2), C0 * Of(0) - C3 * Of(6));
                material.Values[Names[color + 3]] = new(C2 * Of(4), -C2 * Of(5), 3 * C3 * Of(6), -C2 * Of(7));
            }
    }
}
