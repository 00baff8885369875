namespace Clankdown.Compatibility;

/// <summary>The factors of the first nine spherical harmonics, which the ambient light has as constants.</summary>
public struct SHBasis
{
    public float fC0, fC1, fC2, fC3, fC4;

    public void Initialize() =>
        (fC0, fC1, fC2, fC3, fC4) = (0.28209478f, 0.32573497f, 0.2731371f, 0.07884789f, 0.13656855f);
}
