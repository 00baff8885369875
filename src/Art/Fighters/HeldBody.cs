using System.Numerics;

namespace Clankdown.Art;

/// <summary>A body that its rival is holding: once its feet have left the floor, it follows the rival's hands.</summary>
sealed class HeldBody(Skeleton body)
{
    const float Stands = 0.06f, IsCarried = 0.3f;       // metres between the floor and a body that stands, or is carried
    const float Forgets = 3;                            // how fast it returns to its keyed place when it is free again

    static readonly int[] Ends = [Rig.Chest, Rig.Pelvis, Rig.Foot(0), Rig.Foot(1)];

    Vector3 _carried, _away;            // offsets from its keyed place, in the ring: as the hands pull it, and as it is now
    bool _isHeld;

    /// <summary>How much the body hangs: 0 if it stands or lies, 1 if it is well above the floor.</summary>
    public float Hangs
    {
        get
        {
            float lowest = float.MaxValue;
            foreach (int bone in Ends)
                lowest = MathF.Min(lowest, body.Lowest(bone));
            return Math.Clamp((lowest - Stands) / (IsCarried - Stands), 0, 1);
        }
    }

    /// <summary>Transforms from the fighter's own space to the ring's.</summary>
    public Matrix4x4 ToRing(Post post)
    {
        Matrix4x4 place = post.Matrix;
        place.Translation += _away;
        return place;
    }

    /// <summary>Called when the rival's hands pull the body along.</summary>
    public void Pull(Vector3 way, float share)
    {
        _carried = Vector3.Lerp(_carried, _away + way, share * Hangs);
        _isHeld = true;
    }

    public void Step(float dt)
    {
        if (!_isHeld)
            _carried *= MathF.Exp(-Forgets * dt);
        _isHeld = false;
        if (_carried.Length() < 0.001f)
        {
            _carried = _away = default;
            return;
        }
        _away = _carried with { Y = MathF.Max(_carried.Y * Hangs, -body.Lowest()) };     // never below the floor
    }
}
