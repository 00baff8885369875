namespace Clankdown.Game;

/// <summary>Ambient light on an object, as spherical harmonics. Its materials get the six sums that their shader needs.</summary>
public sealed class IrradianceEnvMap : Component
{
    /// <summary>The shader's values, each for red, green and blue: first the constant and linear terms, then the quadratic ones.</summary>
    public static readonly string[] Names = ["cAr", "cAg", "cAb", "cBr", "cBg", "cBb"];

    SHBasis _basis;

    /// <summary>Red, green and blue of the first coefficient, then of the second, and so on.</summary>
    public float[] coeff { get; } = new float[27];

    protected override void OnStart()
    {
        _basis.Initialize();
        _ = Node.Get<Model>()?.Material;                // creates the material if there is none yet
        foreach (Material material in Node.Get<Model>()?.Materials ?? [])
            material.Switch("LIGHT_PROBES", true);
    }

    protected override void OnStep()
    {
        if (!Material.Global.Pictures.ContainsKey(LightSettingLoader.Probes))
            return;

        float c0 = _basis.fC0;
        float c1 = _basis.fC1;
        float c2 = _basis.fC2;
        float c3 = _basis.fC3;
        foreach (Material material in Node.Get<Model>()?.Materials ?? [])
            for (int color = 0; color < 3; color++)
            {
                float Of(int term) => coeff[3 * term + color];
                material.Values[Names[color]] = new(-c1 * Of(3), -c1 * Of(1), c1 * Of(2), c0 * Of(0) - c3 * Of(6));
                material.Values[Names[color + 3]] = new(c2 * Of(4), -c2 * Of(5), 3 * c3 * Of(6), -c2 * Of(7));
            }
    }
}
