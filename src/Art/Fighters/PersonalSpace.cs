using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Keeps two robots from standing in each other: the rules know one size only.</summary>
sealed class PersonalSpace(Fighter me, Skeleton body)
{
    readonly Body _own = new(me.Robot, bone => body[bone] * me.ToRing);     // as it is being placed

    float _shyness;                     // 0 while the hands may be where they like
    float _keptOut;                     // metres

    public void Step(float dt)
    {
        Hesitate(dt);
        KeepOut(dt);
    }

    /// <summary>A hand that has nothing to do there stays in front of the rival.</summary>
    /// <param name="wrist">In this fighter's own space.</param>
    public Vector3 HoldBack(int side, Vector3 wrist)
    {
        const float Skin = 0.05f, Least = 0.35f, Deeper = 0.1f, Startled = 0.25f;        // metres; share of what is too far; seconds
        if (me.Rival is not { } rival)
            return wrist;
        if (IsFree(me.Movement) && IsFree(rival.Movement))
        {
            float late = me.Movement.IsAnswer ? Math.Clamp(me.Time / Startled, 0, 1) : 1;
            wrist = Vector3.Lerp(wrist, me.Post.ToOwn(rival.Body.Outside(me.Post.ToScene(wrist), me.Robot.Palm[side])), late);
        }
        if (_shyness == 0)
            return wrist;
        float stands = Math.Clamp(rival.Joint(Rig.Chest).Y * 2 - 1, 0, 1);
        float most = MathF.Max(Least, me.Apart - rival.Front.Trunk - me.Robot.Fist[side] - Skin), over = MathF.Max(0, wrist.Z - most);
        return wrist with { Z = wrist.Z - over * (1 - Deeper) * stands * Ease.InOut(_shyness) };
    }

    /// <summary>Keeps hands out of the rival, except while one of them strikes or plays a scene with the other.</summary>
    void Hesitate(float dt)
    {
        const float Changes = 6;        // a second
        bool isShy = me.Rival != null && !me.Movement.Staged && !me.Rival.Movement.Staged && me.Movement.Strikes.Count == 0;
        _shyness = Math.Clamp(_shyness + (isShy ? Changes : -Changes) * dt, 0, 1);
    }

    /// <summary>Lets two who leap at each other meet in the middle instead of in one place.</summary>
    void KeepOut(float dt)
    {
        const float Yields = 0.75f, Fastest = 12;       // share of both bodies; metres a second
        float deep = 0;
        if (me.Rival is { } rival && IsFree(me.Movement) && IsFree(rival.Movement))
        {
            Vector3 own = body.Joint(Rig.Chest), other = me.Post.ToOwn(rival.Joint(Rig.Chest));
            float stand = Math.Clamp(MathF.Min(own.Y, other.Y) * 2 - 1, 0, 1);
            deep = MathF.Max(_own.OverlapOfTrunks(rival.Body), own.Z - other.Z + (me.Front.Trunk + rival.Front.Trunk) * Yields) * stand;
        }
        _keptOut += Math.Clamp(deep - _keptOut, -Fastest * dt, Fastest * dt);
        body.Trunk.Shift(new(0, 0, -_keptOut));
    }

    /// <summary>Whether nobody holds the other one, plays a scene with it, or is on its way in or out.</summary>
    static bool IsFree(Movement movement) => !movement.Staged && !movement.EntersOrLeaves && movement.Grips.Count == 0;
}
