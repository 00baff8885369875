using System.Numerics;
using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <content>A robot goes where its clips go, and slides a little when it is hit or dashes. Its rival and the ring stop it.</content>
public sealed partial class AnimationController
{
    const string RobotLayer = "CharacterCapsule";
    const string RingLayer = "Ring";
    const float CastHeight = 2.4f;
    const float HeavyPush = 0.75f;
    const float RoomBehind = 1.5f;
    const float UsualFallOffset = 0.3f;

    public float capsuleHeight;
    public float capsuleRadius;
    public float defaultCapsuleRadius;

    /// <summary>A slide that waits for the next late step, in the robot's own space.</summary>
    public Vector3 dashBackValue;

    public float dashBackRate;
    public float dashBackTime = 1 / 6f;
    public float m_fRobotHeightOffset;
    public float m_fRobotFallOffset = UsualFallOffset;

    /// <summary>How close two robots come on their own feet.</summary>
    static float SafeDistance => TagTeamController.Instance_TagteamController?.m_autoAlignManager?.m_minDistanceFactor ?? 0;

    Capsule? Body => field is { Alive: true } ? field : field = Node.Get<Capsule>();

    public void MovementUsingRootMotion()
    {
        capsuleHeight = CastHeight;
        capsuleRadius = Body?.Radius ?? 0;
        Vector3 way = rootMotionComputer!.deltaPosition + Slide();
        if (StopsDash(way) || !FindWay(ref way))
            observer?.Collided();
        else if (opponentAnimController is { } rival && Vector3.Distance(Node.World + Turned(way), rival.Node.World) > capsuleRadius + rival.capsuleRadius)
            Node.World += Turned(RestrictBound(way, state));
    }

    /// <summary>Lifts a fall that would sink into the floor.</summary>
    public Vector3 RestrictBound(Vector3 way, eCharacterState during)
    {
        if (during == Stance || rootMotionComputer == null)
            return way;

        float above = rootMotionComputer.PelvisHeight + way.Y - (m_fRobotFallOffset + Globals.arenaGroundY);
        return above < 0 ? way with { Y = way.Y - above } : way;
    }

    public void InitRobotVerticalPosition(eRobotCardName robot)
    {
        (m_fRobotHeightOffset, m_fRobotFallOffset) = BodyOffsets.Of(robot);
        Node.Position = Node.Position with { Y = m_fRobotHeightOffset };
    }

    /// <summary>Stands before the rival; where the ring is too near behind, both move in.</summary>
    public void RePositionForRingCollision()
    {
        if (opponentAnimController is not { } rival)
            return;

        Node.WorldRotation = myRot;
        Node.World = (rival.Node.World + rival.Node.Forward * SafeDistance) with { Y = Node.World.Y };
        if (!WillCollideRing())
            return;

        Node.World += Node.Forward * SafeDistance;
        PutOpponentInFront(SafeDistance);
        rival.Node.WorldRotation = rival.myRot;
        TagTeamController.Instance_TagteamController?.m_objGameCamera?.Snap();
    }

    public bool WillCollideRing() => Space.Stops(Node, -Node.Forward * (RoomBehind * SafeDistance), defaultCapsuleRadius, RingLayer);

    public bool CanAutoAlign() =>
        (state == Stance || bIsReadyToAct && state != DashForward)
        && state is not (Win or UpperBlock)
        && opponentAnimController is { } rival && !rival.state.IsBlow() && !rival.state.IsTagging() && rival.state != DashForward;

    /// <summary>Answers the way from the rival to here over the ground, and whether it is shorter than a distance.</summary>
    public bool InDistanceForAutoAlign(out Vector3 way, float distance)
    {
        way = opponent == null ? Vector3.Zero : (Node.World - opponent.World) with { Y = 0 };
        return way.Length() < distance;
    }

    public void SetDefaultCapsuleRadius() => SetBody(true, defaultCapsuleRadius, Body?.Height ?? 0);
    public void ReduceCapsuleRadius() => SetBody(false, 0, 0);

    void SetCapsule()
    {
        if (state.IsSpecial() || state.IsSpecialReaction())
            ReduceCapsuleRadius();
        else
            SetDefaultCapsuleRadius();
    }

    void SetBody(bool enabled, float radius, float height)
    {
        if (Body is { } body)
            (body.Enabled, body.Radius, body.Height) = (enabled, radius, height);
    }

    /// <summary>What pushes the robot on in this step, and takes it away.</summary>
    Vector3 Slide()
    {
        if (animState is { Time: > 0 } run && run.Time <= dashBackTime && (state == DashForward || dashBackRate > 0))
            dashBackValue = -Vector3.UnitZ * (Clock.Game.Step * run.Speed * dashBackRate);      // slow motion pushes nobody farther
        Vector3 slide = dashBackValue;
        dashBackValue = Vector3.Zero;
        return slide;
    }

    /// <summary>A dash ends where the robots stand well.</summary>
    bool StopsDash(Vector3 way)
    {
        if (state != DashForward || opponent == null)
            return false;

        float left = Vector3.Distance(Node.World + Turned(way), opponent.World);
        if (left > SafeDistance)
            return false;

        SetDashBackDistance(Stance, SafeDistance - left);
        SetState(Stance, Blend);
        return true;
    }

    /// <summary>Past the rival and along the ring: whoever is stopped tries again without going forward or back.</summary>
    bool FindWay(ref Vector3 way)
    {
        if (Stops(way, capsuleRadius, RobotLayer))
        {
            way.Z = 0;
            if (Stops(way, capsuleRadius, RobotLayer))
                return false;
        }
        if (Stops(way, defaultCapsuleRadius, RingLayer))
        {
            if (state.IsReaction() && opponentAnimController is { } rival)
                rival.dashBackValue = Vector3.UnitZ * (way.Z * (rival.state is HP3 or LP4 ? HeavyPush : 1));
            way.Z = 0;
            if (Stops(way, defaultCapsuleRadius, RingLayer))
                return false;
        }
        return true;
    }

    bool Stops(Vector3 way, float radius, string layer) => Space.Stops(Node, Turned(way), radius, layer);

    Vector3 Turned(Vector3 way) => Vector3.Transform(way, Node.WorldRotation);
}
