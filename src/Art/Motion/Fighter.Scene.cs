using System.Numerics;

namespace Clankdown.Art;

/// <summary>The scene of a special. Its measure: side (towards the fight camera) and up in metres, forward 0 at this fighter and 1 at its rival.</summary>
public sealed partial class Fighter
{
    static readonly Vector4 Night = new(0.004f, 0.006f, 0.01f, 1);

    float Apart => Rival == null ? 2 : Vector3.Distance(Rival.Post.Place, Post.Place);

    public Vector3 InScene(float side, float up, float forward) => Post.ToScene(new(-side, up, forward * Apart));

    /// <summary>What covers it, as the clip says: linear colour, and how much of it.</summary>
    public Vector4 Coat
    {
        get
        {
            const float Sets = 5;                       // frames
            if (Looks.IsSecret)
                return Night;
            foreach (var (from, until, coat) in Movement.Coats)
                if (Frame >= from && Frame < until)
                    return coat with { W = coat.W * Math.Clamp(MathF.Min((Frame - from) / Sets, until - Frame), 0, 1) };
            return default;
        }
    }

    /// <summary>Where the clip's camera is now; the fight's own one before, after and without a flight.</summary>
    public Viewpoint Filmed(Viewpoint fight) =>
        Movement.Flight is { } flight && flight.Runs(Frame) ? Filming.At(flight, Frame, fight, at => InScene(at.X, at.Y, at.Z)) : fight;

    /// <summary>Props that stand in the ring are there from their first key in the clip to their last.</summary>
    Matrix4x4 InRing(Prop prop)
    {
        if (!Movement.Props.TryGetValue(prop.Name, out Course? way) || !way.Runs(Frame))
            return Matrix4x4.CreateScale(0.001f);
        float[] v = way.At(Frame);
        float up = v[1] + (Movement.OnHeads.Contains(prop.Name) ? RivalsHeight(v[1]) : 0);
        return Turned(new Vector3(v[3], v[4], v[5])) * Matrix4x4.CreateTranslation(-v[0], up, v[2] * Apart);
    }

    /// <summary>Clips are written for a rival of usual height: what hits the head of another one is lifted or lowered, but not on the floor.</summary>
    float RivalsHeight(float up)
    {
        const float Usual = 2.1f, Floor = 0.6f, Head = 1.5f;
        return Rival == null ? 0 : (Rival.Robot.Crown - Usual) * Math.Clamp((up - Floor) / (Head - Floor), 0, 1);
    }
}
