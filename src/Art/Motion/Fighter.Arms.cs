using System.Numerics;

namespace Clankdown.Art;

/// <summary>Arms: from the hand's goal to shoulder, elbow and wrist.</summary>
public sealed partial class Fighter
{
    static readonly int[] Thick = [Rig.Chest, Rig.Belly];
    const float FastestTurn = 30;                       // radians a second
    readonly Quaternion[] _lastTurn = new Quaternion[6];        // of upper arm, forearm and hand, while they are near the floor
    readonly Vector3[] _held = new Vector3[2];          // where a hand on the floor first touched it
    readonly bool[] _holds = new bool[2];
    Vector3 _offPath;                                   // how far a blow has led its hand away from the keyed place

    void PlaceArm(Posture pose, int side, Strike? blow, float aim, float dt)
    {
        HandGoal goal = pose.Hand(side);
        float outward = side == 0 ? 1 : -1;
        int arm = Rig.UpperArm(side), forearm = Rig.Forearm(side), hand = Rig.Hand(side);
        Vector3 shoulder = _bone[arm].Translation, wrist = PlaceWrist(goal, side, shoulder, blow, aim, dt);
        bool nearFloor = shoulder.Y < Robot.Arm * 1.9f, armed = Robot.Blade?.Bone == hand;
        // An aimed weapon turns with the fighter instead of the forearm; an empty hand has nothing to aim.
        Quaternion turned = Quaternion.CreateFromRotationMatrix(Turned(pose.Turn(hand)));
        float aimed = Math.Clamp(goal.Aimed, 0, 1);
        if (!armed)
            (turned, aimed) = (Quaternion.Slerp(turned, Quaternion.Identity, aimed), 0);
        for (int turn = 0; ; turn++)                    // a fist on the floor lifts the wrist
        {
            BendLimb(arm, wrist, ElbowPole(wrist - shoulder, goal.Elbow, outward), -1, 0.05f);
            Quaternion along = Quaternion.Concatenate(turned, Quaternion.CreateFromRotationMatrix(_bone[forearm]));
            SetTurn(ref _bone[hand], Quaternion.Slerp(along, turned, aimed));
            float tooLow = nearFloor && !armed ? Lowest(hand, out _) : 0;
            if (tooLow > -0.004f || turn == 3)
                break;
            wrist.Y -= MathF.Max(tooLow, -0.12f);
        }
        if (armed)
            TurnOutOfFloor(hand, hand, hand);             // a long weapon lies down first, not the arm
        if (nearFloor)
        {
            LayArm(side, armed, dt);
            return;
        }
        _lastTurn.AsSpan(side * 3, 2).Clear();
        _lastTurn[side * 3 + 2] = Quaternion.CreateFromRotationMatrix(_bone[hand]);
    }

    /// <summary>The distance from the shoulder is kept between keys, so hands swing in arcs. After the keyed place come the rival, the blow's mark and the floor.</summary>
    Vector3 PlaceWrist(in HandGoal goal, int side, Vector3 shoulder, Strike? blow, float aim, float dt)
    {
        float outward = side == 0 ? 1 : -1;
        var way = new Vector3(goal.Side * outward, goal.Up, goal.Forward);
        // Between keys on opposite sides the hand goes round the shoulder, low and outside, not through it.
        float near = MathF.Max(0, 1 - way.Length() / MathF.Max(0.05f, goal.Reach));
        way += new Vector3(outward, -0.9f, 0) * (near * goal.Reach * 0.7f);
        way *= goal.Reach / MathF.Max(0.05f, way.Length());
        if (goal.WithChest > 0)
            way = Vector3.Lerp(way, Vector3.TransformNormal(way, _bone[Rig.Chest]), goal.WithChest);
        Vector3 wrist = OnRival(side, BeforeRival(side, shoulder + way * Robot.Arm), dt);
        if (blow?.Side == side)
        {
            _offPath = (_aim - wrist) * aim;
            wrist = _handWay[side].Lead(wrist, _aim, aim);
        }
        else
        {
            bool follows = blow is { Both: true };      // on its own side, and the first to let go
            wrist = _handWay[side].Push(wrist, follows ? _offPath with { X = 0 } * (Frame < blow!.Frame ? 1 : aim) : default);
        }
        return RestOnFloor(side, OutOfTrunk(wrist, Robot.Palm[side]), shoulder, Math.Clamp(goal.OnFloor, 0, 1));
    }

    /// <summary>Turns an arm that has come too low out of the floor, from the shoulder down.</summary>
    void LayArm(int side, bool armed, float dt)
    {
        int arm = Rig.UpperArm(side), forearm = Rig.Forearm(side), hand = Rig.Hand(side);
        TurnOutOfFloor(arm, arm, hand);
        float buried = MathF.Min(0, Lowest(arm, out _));         // a wide shoulder is pushed up
        for (int i = arm; i <= hand; i++)
            _bone[i].M42 -= buried;
        TurnOutOfFloor(forearm, forearm, hand);
        TurnOutOfFloor(hand, hand, hand);
        LimitTurns(side, dt);
        if (armed)
            TurnOutOfFloor(hand, hand, hand);
        float below = MathF.Min(0, MathF.Min(Lowest(forearm, out _), Lowest(hand, out _)));
        _bone[forearm].M42 -= below;                    // the last centimetres come out of the elbow joint
        _bone[hand].M42 -= below;
    }

    /// <summary>A hand that meets the floor never turns over in one picture, nor does the arm of one who lies.</summary>
    void LimitTurns(int side, float dt)
    {
        bool lies = _bone[Rig.UpperArm(side)].M42 < Robot.Arm * 0.8f;
        for (int i = lies ? 0 : 2; i < 3; i++)
        {
            int bone = Rig.UpperArm(side) + i;
            if (i > 0)
                _bone[bone].Translation = Vector3.Transform(Robot.Offset[bone], _bone[bone - 1]);
            ref Quaternion last = ref _lastTurn[side * 3 + i];
            Quaternion now = Quaternion.CreateFromRotationMatrix(_bone[bone]);
            float angle = 2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(now, last)))), most = FastestTurn * dt;
            if (last != default && angle > most)
                now = Quaternion.Slerp(last, now, most / angle);
            SetTurn(ref _bone[bone], last = now);
        }
        if (!lies)
            _lastTurn.AsSpan(side * 3, 2).Clear();
    }

    static void SetTurn(ref Matrix4x4 bone, Quaternion turn)
    {
        Vector3 at = bone.Translation;
        bone = Matrix4x4.CreateFromQuaternion(turn);
        bone.Translation = at;
    }

    /// <summary>Where an elbow likes to point: down while the hand is in front, back while it hangs, forward while it is up.
    /// It is known for one direction of the arm and turns along with it; the only place where that flips is behind the back.</summary>
    Vector3 ElbowPole(Vector3 way, float raised, float outward)
    {
        Matrix4x4 chest = _bone[Rig.Chest];
        Vector3 x = new(chest.M11, chest.M12, chest.M13), y = new(chest.M21, chest.M22, chest.M23), z = new(chest.M31, chest.M32, chest.M33);
        Vector3 known = x * (0.4f * outward) + z * 0.917f, side = x * (0.917f * outward) - z * 0.4f;
        float angle = 0.64f + raised;
        Vector3 pole = side * MathF.Sin(angle) - y * MathF.Cos(angle);
        way = Vector3.Normalize(way);
        Vector3 half = known + way;                     // a turn from "known" to "way" is two mirrors
        if (half.LengthSquared() < 0.01f)
            return pole;
        half = Vector3.Normalize(half);
        pole -= 2 * Vector3.Dot(pole, known) * known;
        return pole - 2 * Vector3.Dot(pole, half) * half;
    }

    /// <summary>Pushes a wrist out of the robot's own chest and belly, so that clips fit barrels as well as beanpoles.</summary>
    Vector3 OutOfTrunk(Vector3 wrist, float palm)
    {
        foreach (int bone in Thick)
        {
            var (middle, half) = Robot.Box[bone];
            if (half.X < 0.01f)
                continue;
            half += new Vector3(palm * 1.5f);
            Matrix4x4 m = _bone[bone];                  // a pure turn and shift: dot products are its inverse
            Vector3 x = new(m.M11, m.M12, m.M13), y = new(m.M21, m.M22, m.M23), z = new(m.M31, m.M32, m.M33), off = wrist - Vector3.Transform(middle, m);
            float high = Vector3.Dot(off, y) / half.Y, edge = 1 - high * high;
            var at = new Vector2(Vector3.Dot(off, x), Vector3.Dot(off, z)) / new Vector2(half.X, half.Z);
            if (edge <= 0 || at.LengthSquared() >= edge || at.LengthSquared() < 0.0001f)
                continue;
            // Straight out, but rather to the front: a guard stays a guard.
            Vector2 front = Vector2.Normalize(new Vector2(x.Z, z.Z)), way = Vector2.Normalize(at);
            way += front * Math.Clamp(Vector2.Dot(way, front) + 0.7f, 0, 1);
            float a = way.LengthSquared(), b = Vector2.Dot(at, way), push = (MathF.Sqrt(b * b - a * (at.LengthSquared() - edge)) - b) / a;
            wrist += x * (way.X * half.X * push) + z * (way.Y * half.Z * push);
        }
        return wrist;
    }

    Vector3 RestOnFloor(int side, Vector3 wrist, Vector3 shoulder, float share)
    {
        if (share <= 0.02f)
            _holds[side] = false;
        else
        {
            float steep = Math.Clamp((shoulder.Y - 0.1f) / Robot.Arm, 0, 1);
            Vector3 touch = wrist with { Y = Robot.Fist[side] * (0.35f + 0.65f * steep) };
            if (share > 0.97f && !_holds[side])
                (_held[side], _holds[side]) = (touch, true);
            if (_holds[side])
                touch = _held[side] with { Y = touch.Y };
            wrist = Vector3.Lerp(wrist, touch, share);
        }
        return wrist with { Y = MathF.Max(wrist.Y, Robot.Palm[side]) };
    }
}
