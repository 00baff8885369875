using System.Numerics;

namespace Clankdown.Art;

/// <summary>Keeps two robots from overlapping on the screen, because the rules treat all robots as equally large.</summary>
sealed class PersonalSpace(Fighter me, Skeleton body)
{
    readonly Body _own = new(me.Robot, bone => body[bone] * me.Post.Matrix);     // in the frame that is being computed

    float _keptOut;                     // metres that the body is moved back
    Vector3 _shieldOut;                 // how far the shield has been moved out of the rival

    bool AreFree => me.Rival is { } rival && IsFree(me.Movement) && IsFree(rival.Movement);

    /// <summary>How many metres are free between the two trunks.</summary>
    /// <param name="chest">Where this fighter's chest is, or will be, in its own space.</param>
    public static float Free(Fighter me, Vector3 chest)
    {
        const float Yields = 0.75f;     // the share of both trunks' depth that has to stay free between the chests
        return me.Post.ToOwn(me.Rival!.Joint(Rig.Chest)).Z - chest.Z - (me.Front.Trunk + me.Rival.Front.Trunk) * Yields;
    }

    /// <summary>Moves a hand out of the rival's body, to its surface.</summary>
    /// <param name="wrist">In this fighter's own space.</param>
    /// <param name="deep">Metres that it may go in.</param>
    public Vector3 Outside(int side, Vector3 wrist, float deep = 0)
    {
        body[Rig.Hand(side)].Translation = wrist;       // its rotation is still that of the last frame
        return AreFree ? wrist + me.Post.ToOwnWay(_own.HandsWayOut(side, me.Rival!.Body, deep)) : wrist;
    }

    /// <summary>Moves a shield out of the rival, as fast as an arm can turn.</summary>
    /// <param name="wrist">In this fighter's own space.</param>
    public Vector3 ShieldOutside(int side, Vector3 wrist, float dt)
    {
        const float FastestTurn = 35, Shoulder = 0.5f;  // radians a second, round the shoulder; metres
        if (me.Robot.ShieldArm != Rig.Forearm(side))
            return wrist;

        Vector3 last = Vector3.Transform(me.Robot.Offset[Rig.Hand(side)], body[Rig.Forearm(side)]);
        Vector3 way = default;
        if (AreFree)
        {
            Vector3 moved = Vector3.TransformNormal(wrist - last, me.Post.Matrix);
            way = me.Post.ToOwnWay(_own.ShieldsWayOut(me.Robot.Shield!.Value, moved, me.Rival!.Body, -me.Post.Forward));
        }
        way -= _shieldOut;
        float fastest = FastestTurn * Vector3.Distance(wrist + _shieldOut, body.Joint(Rig.UpperArm(side)));
        _shieldOut += way * MathF.Min(1, fastest * dt / MathF.Max(way.Length(), 0.001f));
        Vector3 free = wrist + _shieldOut;              // then around the shoulder, low and outside
        float near = MathF.Max(0, 1 - Vector3.Distance(free, body.Joint(Rig.UpperArm(side))) / Shoulder) * _shieldOut.Length();
        return free + new Vector3(side == 0 ? near : -near, -near, 0);
    }

    /// <summary>Moves the body back out of the rival's, for example when both leap at each other.</summary>
    public void KeepOut(float dt)
    {
        const float Fastest = 12;                       // metres a second
        const float Lies = 0.5f, Stands = 0.7f;         // height of the chest in metres; a robot that lies on the floor is in nobody's way
        float deep = 0;
        if (AreFree)
        {
            Vector3 chest = body.Joint(Rig.Chest);
            float lower = MathF.Min(chest.Y, me.Rival!.Joint(Rig.Chest).Y);
            deep = MathF.Max(0, -Free(me, chest)) * Math.Clamp((lower - Lies) / (Stands - Lies), 0, 1);
        }
        _keptOut += Math.Clamp(deep - _keptOut, -Fastest * dt, Fastest * dt);
        body.Trunk.Shift(new(0, 0, -_keptOut));
    }

    /// <summary>Whether the movement is neither a scene of both nor leads into the ring or out of it.</summary>
    static bool IsFree(Movement movement) => !movement.Staged && !movement.EntersOrLeaves;
}
