using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Loose parts (jiggle bones): antennas, plates and tails on hinges that no clip moves. They lag behind, swing on, and fold away on the floor.
/// There is no cloth simulation.
/// </summary>
sealed class LooseParts(Skeleton body)
{
    const float Stiff = 26, Damp = 0.25f;
    const float Farthest = 0.45f;       // how far a tip can leave its rest position, as a share of the part's length
    const float Weight = 2.5f;          // how strongly gravity pulls a hanging part out of the direction in which it is built

    readonly IReadOnlyList<LoosePart> _parts = body.Robot.LooseParts;
    readonly Spring[] _tips = new Spring[body.Robot.LooseParts.Count];

    /// <summary>Called when the fighter has been moved: the tips stay behind, and swing after it.</summary>
    public void StayBehind(Vector3 way)
    {
        foreach (ref Spring tip in _tips.AsSpan())
            tip.At -= way;
    }

    public void Swing(float dt)
    {
        for (int i = 0; i < _tips.Length; i++)
        {
            LoosePart part = _parts[i];
            Matrix4x4 m = body[part.Parent];
            Vector3 hinge = Vector3.Transform(part.At, m), rest = Vector3.TransformNormal(part.Tip, m);
            float length = part.Tip.Length();
            if (part.Hangs)
                rest = Vector3.Normalize(rest / length - Weight * Vector3.UnitY) * length;
            float most = length * Farthest / part.Stiff;
            ref Spring tip = ref _tips[i];
            tip.Step(hinge + rest, Stiff * MathF.Sqrt(part.Stiff), Damp, dt);
            Vector3 off = tip.At - hinge - rest;
            if (off.Length() > most)
            {
                tip.At = hinge + rest + off * (most / off.Length());
                tip.Speed *= 0.6f;
            }
            Vector3 from = rest / length, to = Vector3.Normalize(tip.At - hinge), axis = Vector3.Cross(from, to);
            float sin = axis.Length();
            m.Translation = default;
            if (sin > 0.0005f)
                m *= Matrix4x4.CreateFromAxisAngle(axis / sin, MathF.Atan2(sin, Vector3.Dot(from, to)));
            m.Translation = hinge;
            body[part.Bone] = m;
            LieOnFloor(part.Bone);
        }
    }

    /// <summary>Folds a part that hits the floor. One that is too thick or too wide for that is lifted out of its hinge.</summary>
    void LieOnFloor(int bone)
    {
        float lowest = body.Lowest(bone);
        for (int turn = 0; turn < 3 && lowest < 0; turn++)
        {
            body.TurnOutOfFloor(bone);
            lowest = body.Lowest(bone);
        }
        body[bone].M42 -= MathF.Min(0, lowest);
    }
}
