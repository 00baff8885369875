namespace Clankdown.Compatibility;

/// <summary>The factors of the first nine spherical harmonics, which the ambient light has as constants.</summary>
public struct SHBasis
{
    public float fC0, fC1, fC2, fC3, fC4;

    public void Initialize() =>
        (fC0, fC1, fC2, fC3, fC4) = (IrradianceEnvMap.C0, IrradianceEnvMap.C1, IrradianceEnvMap.C2, IrradianceEnvMap.C3, 0.13656855f);
}
