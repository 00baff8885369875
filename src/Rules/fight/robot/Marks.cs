using System.Numerics;

namespace Clankdown.Rules;

/// <summary>The robots' positions: where one stands relative to its rival, and where tags and specials put it.</summary>
sealed class Marks(AnimationController robot)
{
    /// <summary>Nobody dashes for less than this.</summary>
    public const float LeastDash = 0.2f;

    const float RoomBehind = 1.5f;

    public Vector3 Home;
    public Quaternion HomeTurn = Quaternion.Identity;

    /// <summary>The right distance between two robots: broad ones need more.</summary>
    public float SafeDistance => Balance.Distance + (robot.Card.m_fOuterRadious + robot.Rival.Card.m_fOuterRadious);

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

    public bool IsRingBehind => Space.Stops(robot.Node, -robot.Node.Forward * (RoomBehind * SafeDistance), robot.Footwork.UsualRadius, Footwork.RingLayer);

    public void FaceRival() => robot.Node.LookAt(robot.Rival.Node.World with { Y = robot.Node.World.Y });

    /// <summary>The vector from the rival to here, over the ground.</summary>
    public Vector3 WayFromRival() => (robot.Node.World - robot.Rival.Node.World) with { Y = 0 };

    public void ReturnHome() => (robot.Node.World, robot.Node.WorldRotation) = (Home, HomeTurn);

    /// <summary>Puts the rival straight ahead at this distance. It keeps its height.</summary>
    public void PutRivalAhead(float distance) =>
        robot.Rival.Node.World = (robot.Node.World + robot.Node.Forward * distance) with { Y = robot.Rival.Node.World.Y };

    /// <summary>Turns the rival as at the fight's start, and puts it at the right distance.</summary>
    public void ResetRival()
    {
        robot.Rival.Node.WorldRotation = robot.Rival.Marks.HomeTurn;
        PutRivalAhead(SafeDistance);
    }

    /// <summary>Stands in front of the rival; if the edge of the ring is too near behind, both move in.</summary>
    public void StepUp()
    {
        Node rival = robot.Rival.Node;
        robot.Node.WorldRotation = HomeTurn;
        robot.Node.World = (rival.World + rival.Forward * SafeDistance) with { Y = robot.Node.World.Y };
        if (!IsRingBehind)
            return;

        robot.Node.World += robot.Node.Forward * SafeDistance;
        ResetRival();
        robot.Fight.View.Cut();
    }
}
