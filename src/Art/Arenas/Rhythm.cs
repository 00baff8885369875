using System.Numerics;

namespace Clankdown.Art;

/// <summary>A periodic movement: how far, seconds for one round, and its phase at time 0.</summary>
readonly record struct Rhythm(Vector3 By, float Period, float Start)
{
    // OPTION x y z period [start]
    public static Rhythm Read(Line line, string option)
    {
        if (!line.Has(option))
            return new(Vector3.Zero, 1, 0);
        float start = line.Length(option) > 4 ? line.Number(4, option) : 0;
        return new(line.Vector(option), line.Number(3, option), start);
    }

    public float Phase(float time)
    {
        float t = time / Period + Start;
        return t - MathF.Floor(t);
    }

    public Vector3 Wave(float time) => By * MathF.Sin(Phase(time) * MathF.Tau);
}
