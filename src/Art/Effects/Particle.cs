using System.Numerics;

namespace Clankdown.Art;

/// <summary>One particle. While the effect is paused, its place is relative to the bone.</summary>
struct Particle
{
    public Emitter Layer;
    public Vector3 At, Speed;
    public Vector3 Other;                               // arcs and lines: where they end; shapes that tumble: their axis
    public float Age, Life, Chance, Turn, Spin;

    public readonly float Part => Age / Life;           // of its life, from 0 to 1
}
