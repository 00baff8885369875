using System.Numerics;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// Where a robot stands, and how it moves (locomotion): by the root motion of its clips, and by slides when it is hit or dashes. Its rival and the ring stop it.
/// Tags and specials put both robots in their places.
/// </summary>
public sealed class Footwork(AnimationController robot)
{
    public const string RingLayer = "Ring", RobotLayer = "CharacterCapsule";

    /// <summary>Duration of a slide, from the beginning of its state.</summary>
    public const float SlideSeconds = 1 / 6f;

    /// <summary>Nobody dashes for less than this.</summary>
    public const float LeastDash = 0.2f;

    const float RoomBehind = 1.5f;
    const float HeavyPush = 0.75f;

    /// <summary>The robot's normal width, and the current one (that of its collider).</summary>
    public float UsualRadius = robot.Card.Info.InnerRadius, Radius;

    /// <summary>Of the robot's node, and of its pelvis when it has fallen.</summary>
    public float Height = robot.Card.Info.NodeHeight, Fall = robot.Card.Info.FallHeight;

    /// <summary>Positive: backwards.</summary>
    public float SlideSpeed;

    /// <summary>A push to be applied in the next late step, in the robot's own space.</summary>
    public Vector3 Push;

    /// <summary>Where it stands when the fight begins, and to which specials bring it back.</summary>
    public Vector3 Home;
    public Quaternion HomeTurn = Quaternion.Identity;

    Capsule Body => field ??= robot.Node.Own<Capsule>();


    // where it stands

    /// <summary>The right distance between two robots: broad ones need more.</summary>
    public float SafeDistance => Balance.Distance + (robot.Card.Info.OuterRadius + robot.Rival.Card.Info.OuterRadius);

    /// <summary>How much farther away the rival is than that, over the ground. Below 0 it is too near.</summary>
    public float ExcessDistance => WayFromRival().Length() - SafeDistance;

    public float DistanceToRival => Vector3.Distance(robot.Node.World, robot.Rival.Node.World);

    /// <summary>How many degrees the robot would have to turn to look at its rival.</summary>
    public float AngleToRival
    {
        get
        {
            Vector3 forward = robot.Node.Forward, way = robot.Rival.Node.World - robot.Node.World;
            float lengths = forward.LengthSquared() * way.LengthSquared();
            float cosine = lengths < 1e-15f ? 1 : Vector3.Dot(forward, way) / MathF.Sqrt(lengths);
            return float.RadiansToDegrees(MathF.Acos(Math.Clamp(cosine, -1, 1)));
        }
    }

    public bool IsRingBehind => Space.Stops(robot.Node, -robot.Node.Forward * (RoomBehind * SafeDistance), UsualRadius, RingLayer);

    public void FaceRival() => robot.Node.LookAt(robot.Rival.Node.World with { Y = robot.Node.World.Y });

    /// <summary>The vector from the rival to here, over the ground.</summary>
    public Vector3 WayFromRival() => (robot.Node.World - robot.Rival.Node.World) with { Y = 0 };

    public void ReturnHome() => (robot.Node.World, robot.Node.WorldRotation) = (Home, HomeTurn);

    /// <summary>Stands straight ahead of the rival at this distance. The robot keeps its height.</summary>
    public void StandAhead(float distance)
    {
        Node rival = robot.Rival.Node;
        robot.Node.World = (rival.World + rival.Forward * distance) with { Y = robot.Node.World.Y };
    }

    /// <summary>Faces the rival as at the fight's start, at the right distance.</summary>
    public void StandReady()
    {
        robot.Node.WorldRotation = HomeTurn;
        StandAhead(SafeDistance);
    }

    /// <summary>Does the same, but if the edge of the ring is too near behind, both robots move in.</summary>
    public void StepUp()
    {
        StandReady();
        if (!IsRingBehind)
            return;

        robot.Node.World += robot.Node.Forward * SafeDistance;
        robot.Rival.Footwork.StandReady();
        robot.Fight.View.Cut();
    }


    // how it moves

    public void Step()
    {
        Radius = Body.Radius;
        Vector3 way = robot.ClipPlayer.RootStep + TakePush();
        if (TryEndDash(way) || !TryFindWay(ref way))
            return;

        float distance = Vector3.Distance(robot.Node.World + InWorld(way), robot.Rival.Node.World);
        if (distance > Radius + robot.Rival.Footwork.Radius)
            robot.Node.World += InWorld(AboveFloor(way, robot.state));
    }

    /// <summary>Lifts a fall that would sink into the floor.</summary>
    public Vector3 AboveFloor(Vector3 way, eCharacterState during)
    {
        if (during == Stance)
            return way;

        float above = robot.robotConfiguration.Pelvis!.World.Y + way.Y - Fall;
        return above < 0 ? way with { Y = way.Y - above } : way;
    }

    /// <summary>Puts the robot back at its height, which the clips of falls and specials change.</summary>
    public void ResetHeight() => robot.Node.Position = robot.Node.Position with { Y = Height };

    /// <summary>Moves the robot this many metres nearer to its rival.</summary>
    public void Dash(float way)
    {
        robot.SetState(DashForward);
        SlideBack(-way);
    }

    /// <summary>The state that has just begun moves the robot this many metres backwards.</summary>
    public void SlideBack(float way) => SlideSpeed = way / SlideSeconds;

    /// <summary>Makes the robot solid, or lets others pass through it: in the scene of a special nobody stands in the way.</summary>
    public void MakeSolid(bool isSolid)
    {
        Body.Enabled = isSolid;
        Body.Radius = isSolid ? UsualRadius : 0;
    }

    /// <summary>The push for this step: by its own slide, or else by its rival.</summary>
    Vector3 TakePush()
    {
        Vector3 push = Push;
        Push = Vector3.Zero;
        if (robot.animState is { Time: > 0 } run && run.Time <= SlideSeconds && (robot.state == DashForward || SlideSpeed > 0))
            push = -Vector3.UnitZ * (Clock.Game.Step * run.Speed * SlideSpeed);      // slow motion pushes nobody farther
        return push;
    }

    /// <summary>Ends a dash that has reached the right distance.</summary>
    bool TryEndDash(Vector3 way)
    {
        if (robot.state != DashForward)
            return false;

        float left = Vector3.Distance(robot.Node.World + InWorld(way), robot.Rival.Node.World);
        float wanted = SafeDistance;
        if (left > wanted)
            return false;

        robot.SetState(Stance);
        SlideBack(wanted - left);
        return true;
    }

    /// <summary>A robot that is stopped by its rival or the ring tries again sideways only.</summary>
    bool TryFindWay(ref Vector3 way)
    {
        if (Stops(way, Radius, RobotLayer))
        {
            way.Z = 0;
            if (Stops(way, Radius, RobotLayer))
                return false;
        }
        if (Stops(way, UsualRadius, RingLayer))
        {
            if (robot.state.IsReaction())       // at the edge it cannot slide back, so its rival does
                robot.Rival.Footwork.GiveWay(way.Z);
            way.Z = 0;
            if (Stops(way, UsualRadius, RingLayer))
                return false;
        }
        return true;
    }

    /// <summary>Slides back in place of the rival that it has hit.</summary>
    void GiveWay(float way) => Push = Vector3.UnitZ * (way * (robot.state is HP3 or LP4 ? HeavyPush : 1));

    bool Stops(Vector3 way, float radius, string layer) => Space.Stops(robot.Node, InWorld(way), radius, layer);

    /// <summary>A way in the robot's own space, as seen from outside.</summary>
    Vector3 InWorld(Vector3 way) => Vector3.Transform(way, robot.Node.WorldRotation);
}
