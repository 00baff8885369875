namespace Clankdown.Game;

/// <summary>The first nine spherical harmonics, for diffuse ambient light.</summary>
public struct SHBasis
{
    public float fC0, fC1, fC2, fC3, fC4;

    public void Initialize()
    {
        fC0 = 0.28209478f;
        fC1 = 0.32573497f;
        fC2 = 0.2731371f;
        fC3 = 0.07884789f;
        fC4 = 0.13656855f;
    }
}
