using System.Numerics;

namespace Clankdown.Art;

/// <summary>Inverse kinematics of an arm: places shoulder, elbow and wrist so that the hand reaches its goal.</summary>
sealed class Arm(Skeleton body, int side)
{
    const float FastestTurn = 30, FastestSwing = 90;    // radians a second: on the floor, and of a weapon

    readonly Robot _robot = body.Robot;
    readonly int _upper = Rig.UpperArm(side), _forearm = Rig.Forearm(side), _hand = Rig.Hand(side);
    readonly float _outward = side == 0 ? 1 : -1;
    readonly Limb _limb = new(body, Rig.UpperArm(side), -1, 0.05f);
    readonly Quaternion[] _turns = new Quaternion[3];   // rotations of upper arm, forearm and hand in the last frame; not set for those that may turn freely
    Detour _blow;
    Vector3? _held;                     // where the hand touched the floor, while it rests there

    bool IsArmed => _robot.Blade?.Bone == _hand;

    /// <summary>The wrist's keyed place. The distance from the shoulder is interpolated, so hands swing in arcs between keys.</summary>
    public Vector3 Keyed(in HandGoal goal)
    {
        var way = new Vector3(goal.Side * _outward, goal.Up, goal.Forward);
        // between keys on opposite sides the hand goes around the shoulder, low and outside
        float near = MathF.Max(0, 1 - way.Length() / MathF.Max(0.05f, goal.Reach));
        way += new Vector3(_outward, -0.9f, 0) * (near * goal.Reach * 0.7f);
        way *= goal.Reach / MathF.Max(0.05f, way.Length());
        if (goal.WithChest > 0)
            way = Vector3.Lerp(way, Vector3.TransformNormal(way, body[Rig.Chest]), goal.WithChest);
        return body.Joint(_upper) + way * _robot.Arm;
    }

    /// <summary>Leads the wrist to the target of its blow.</summary>
    public Vector3 Punch(Vector3 wrist, Aim aim, float dt)
    {
        _blow.Follow(aim.Aimed, dt);
        return _blow.Lead(wrist, aim.Mark, aim.Share);
    }

    /// <summary>Moves the wrist along with a blow of the other hand.</summary>
    public Vector3 GoAlong(Vector3 wrist, Strike? blow, Vector3 by, float dt)
    {
        _blow.Follow(blow, dt);
        return _blow.Push(wrist, by);
    }

    /// <summary>Brings the wrist there, as far as trunk and floor allow.</summary>
    /// <param name="turn">Of the hand, in degrees.</param>
    public void Reach(Vector3 wrist, in HandGoal goal, Vector3 turn, float dt)
    {
        Vector3 shoulder = body.Joint(_upper);
        _limb.Step(dt);
        wrist = RestOnFloor(body.Trunk.KeepOut(wrist, _robot.Palm[side]), shoulder, Math.Clamp(goal.OnFloor, 0, 1));
        bool nearFloor = shoulder.Y < _robot.Arm * 1.9f;
        // An aimed weapon turns with the fighter instead of the forearm; an empty hand has nothing to aim.
        Quaternion turned = Quaternion.CreateFromRotationMatrix(Skeleton.Turned(turn));
        float aimed = Math.Clamp(goal.Aimed, 0, 1);
        if (!IsArmed)
        {
            turned = Quaternion.Slerp(turned, Quaternion.Identity, aimed);
            aimed = 0;
        }
        for (int attempt = 0; ; attempt++)              // a fist on the floor lifts the wrist
        {
            _limb.Reach(wrist, ElbowPole(wrist - shoulder, goal.Elbow));
            Quaternion along = Quaternion.Concatenate(turned, Quaternion.CreateFromRotationMatrix(body[_forearm]));
            body.Turn(_hand, Quaternion.Slerp(along, turned, aimed));
            float tooLow = nearFloor && !IsArmed ? body.Lowest(_hand) : 0;
            if (tooLow > -0.004f || attempt == 3)
                break;
            wrist.Y -= MathF.Max(tooLow, -0.12f);
        }
        if (IsArmed)
            body.TurnOutOfFloor(_hand);                 // turns the weapon first, so that the arm can stay where it is
        if (nearFloor)
        {
            LieOnFloor(dt);
            return;
        }
        _turns.AsSpan(0, 2).Clear();
        LimitTurn(2, IsArmed ? FastestSwing : float.MaxValue, dt);
    }

    /// <summary>Moves the wrist there; the hand keeps its rotation relative to the forearm.</summary>
    public void Push(Vector3 wrist)
    {
        Matrix4x4.Invert(body[_forearm], out Matrix4x4 toForearm);
        Matrix4x4 hand = body[_hand] * toForearm;
        _limb.Reach(wrist, _limb.Pole);
        body[_hand] = hand * body[_forearm];
    }

    /// <summary>
    /// The pole vector: where an elbow points. Down while the hand is in front, back while it hangs, forward while it is up.
    /// It is defined for one direction of the arm and rotates along with it, so that it only flips behind the back.
    /// </summary>
    Vector3 ElbowPole(Vector3 way, float raised)
    {
        Matrix4x4 chest = body[Rig.Chest];
        Vector3 x = new(chest.M11, chest.M12, chest.M13), y = new(chest.M21, chest.M22, chest.M23), z = new(chest.M31, chest.M32, chest.M33);
        Vector3 known = x * (0.4f * _outward) + z * 0.917f, side = x * (0.917f * _outward) - z * 0.4f;
        float angle = 0.64f + raised;
        Vector3 pole = side * MathF.Sin(angle) - y * MathF.Cos(angle);
        way = Vector3.Normalize(way);
        Vector3 half = known + way;                     // two reflections rotate the pole from "known" to "way"
        if (half.LengthSquared() < 0.01f)
            return pole;

        half = Vector3.Normalize(half);
        pole -= 2 * Vector3.Dot(pole, known) * known;
        return pole - 2 * Vector3.Dot(pole, half) * half;
    }

    Vector3 RestOnFloor(Vector3 wrist, Vector3 shoulder, float share)
    {
        if (share <= 0.02f)
            _held = null;
        else
        {
            float steep = Math.Clamp((shoulder.Y - 0.1f) / _robot.Arm, 0, 1);
            Vector3 touch = wrist with { Y = _robot.Fist[side] * (0.35f + 0.65f * steep) };
            if (share > 0.97f)
                _held ??= touch;
            if (_held is { } held)
                touch = held with { Y = touch.Y };
            wrist = Vector3.Lerp(wrist, touch, share);
        }
        return wrist with { Y = MathF.Max(wrist.Y, _robot.Palm[side]) };
    }

    /// <summary>Turns an arm that has come too low out of the floor, from the shoulder down.</summary>
    void LieOnFloor(float dt)
    {
        body.TurnOutOfFloor(_upper, _upper, _hand);
        float buried = MathF.Min(0, body.Lowest(_upper));        // the rest, for a wide shoulder
        for (int bone = _upper; bone <= _hand; bone++)
            body[bone].M42 -= buried;
        body.TurnOutOfFloor(_forearm, _forearm, _hand);
        body.TurnOutOfFloor(_hand);
        LimitTurns(dt);
        if (IsArmed)
            body.TurnOutOfFloor(_hand);
        float below = MathF.Min(0, MathF.Min(body.Lowest(_forearm), body.Lowest(_hand)));
        body[_forearm].M42 -= below;                    // the last centimetres open a gap at the elbow
        body[_hand].M42 -= below;
    }

    /// <summary>Keeps a hand on the floor from flipping within a frame, and the whole arm if the robot lies there.</summary>
    void LimitTurns(float dt)
    {
        bool lies = body.Joint(_upper).Y < _robot.Arm * 0.8f;
        for (int i = lies ? 0 : 2; i < 3; i++)
        {
            int bone = _upper + i;
            if (i > 0)
                body[bone].Translation = Vector3.Transform(_robot.Offset[bone], body[bone - 1]);
            LimitTurn(i, FastestTurn, dt);
        }
        if (!lies)
            _turns.AsSpan(0, 2).Clear();
    }

    void LimitTurn(int i, float fastest, float dt)
    {
        ref Quaternion last = ref _turns[i];
        Quaternion now = Quaternion.CreateFromRotationMatrix(body[_upper + i]);
        float angle = 2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(now, last)))), most = fastest * dt;
        if (last != default && angle > most)
            now = Quaternion.Slerp(last, now, most / angle);
        last = now;
        body.Turn(_upper + i, now);
    }
}
