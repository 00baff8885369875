namespace Clankdown.Game;

/// <summary>The first nine spherical harmonics, for diffuse ambient light.</summary>
public struct SHBasis
{
    public float s_fSqrtPI, fC0, fC1, fC2, fC3, fC4;

    public void Initialize() => (s_fSqrtPI, fC0, fC1, fC2, fC3, fC4) = (1.7724539f, 0.28209478f, 0.32573497f, 0.2731371f, 0.07884789f, 0.13656855f);
}
