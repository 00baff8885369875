using System.Numerics;

namespace Clankdown.Art;

/// <summary>How near two robots can stand without touching. The rules know one size only.</summary>
public sealed partial class Fighter
{
    const float HandsPass = 0.15f;      // metres: guards may reach past each other

    float _keptOut;                     // metres
    float _shyness;                     // 0 while the hands may be where they like
    float _hands, _trunk, _shins;       // how far they are in front of its place when it stands on guard

    /// <summary>The distance at which both stand at ease.</summary>
    public static float RoomFor(Fighter one, Fighter other) => MathF.Max(
        one._shins + other._shins,
        (one._hands + other._trunk + other._hands + one._trunk) / 2 - HandsPass);

    /// <summary>A hand that has nothing to do there stays in front of the rival, in this fighter's own space.</summary>
    Vector3 BeforeRival(int side, Vector3 wrist)
    {
        const float Skin = 0.05f, Least = 0.35f, Deeper = 0.1f;     // metres; share of what is too far
        if (Rival == null || _shyness == 0)
            return wrist;
        float stands = Math.Clamp(Rival.Joint(Rig.Chest).Y * 2 - 1, 0, 1);
        float most = MathF.Max(Least, Apart - Rival._trunk - Robot.Fist[side] - Skin), over = MathF.Max(0, wrist.Z - most);
        return wrist with { Z = wrist.Z - over * (1 - Deeper) * stands * Smooth(_shyness) };
    }

    /// <summary>Whoever strikes, or plays a scene with the other, may touch.</summary>
    void BeShy(float dt)
    {
        const float Changes = 6;        // a second
        bool isShy = Rival != null && !Movement.Staged && !Rival.Movement.Staged && Movement.Strikes.Count == 0;
        _shyness = Math.Clamp(_shyness + (isShy ? Changes : -Changes) * dt, 0, 1);
    }

    /// <summary>Two who leap at each other meet in the middle, not in one place.</summary>
    void KeepOut(float dt)
    {
        const float Yields = 0.75f, Fastest = 12;       // share of both bodies; metres a second
        float deep = 0;
        if (Rival != null && !Movement.Staged && !Rival.Movement.Staged && !IsAway && !Rival.IsAway && Movement.Grips.Count + Rival.Movement.Grips.Count == 0)
        {
            Vector3 own = _bone[Rig.Chest].Translation, other = Post.ToOwn(Rival.Joint(Rig.Chest));
            float stand = Math.Clamp(MathF.Min(own.Y, other.Y) * 2 - 1, 0, 1);
            deep = MathF.Max(0, own.Z - other.Z + (_trunk + Rival._trunk) * Yields) * stand;
        }
        _keptOut += Math.Clamp(deep - _keptOut, -Fastest * dt, Fastest * dt);
        ShiftTrunk(new(0, 0, -_keptOut));
    }

    void MeasureFront()
    {
        Front(ref _trunk, Rig.Chest, Rig.Belly);
        Front(ref _shins, Rig.Calf(0), Rig.Calf(1));
        Front(ref _hands, Rig.Hand(0), Rig.Hand(1));
    }

    void Front(ref float farthest, params ReadOnlySpan<int> bones)
    {
        foreach (int bone in bones)
            foreach (Vector3 point in Robot.Hull[bone])
                farthest = MathF.Max(farthest, Vector3.Dot(Vector3.Transform(point, World[bone]) - Post.Place, Post.Forward));
    }
}
