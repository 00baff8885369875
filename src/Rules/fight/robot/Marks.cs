using System.Numerics;

namespace Clankdown.Game;

/// <summary>Where a robot stands to its rival, and where tags and specials put it: on its own mark in the ring, or before the other.</summary>
sealed class Marks(AnimationController robot)
{
    /// <summary>Whoever stands less than this too far off does not dash for it.</summary>
    public const float WorthADash = 0.2f;

    const float RoomBehind = 1.5f;

    public Vector3 Home;
    public Quaternion HomeTurn = Quaternion.Identity;

    /// <summary>How close two robots come on their own feet.</summary>
    public float SafeDistance => robot.Fight?.SafeDistance ?? 0;

    public float DistanceToRival => robot.opponent is { } rival ? Vector3.Distance(robot.Node.World, rival.World) : 0;

    public bool IsRingBehind => Space.Stops(robot.Node, -robot.Node.Forward * (RoomBehind * SafeDistance), robot.Footwork.UsualRadius, Footwork.RingLayer);

    public void FaceRival()
    {
        if (robot.opponent is { } rival)
            robot.Node.LookAt(rival.World with { Y = robot.Node.World.Y });
    }

    /// <summary>The way from the rival to here, over the ground.</summary>
    public Vector3 WayFromRival() => robot.opponent is { } rival ? (robot.Node.World - rival.World) with { Y = 0 } : Vector3.Zero;

    public void ReturnHome() => (robot.Node.World, robot.Node.WorldRotation) = (Home, HomeTurn);

    /// <summary>Puts the rival straight ahead at this distance. It keeps its height.</summary>
    public void PutRivalAhead(float distance)
    {
        if (robot.opponent is { } rival)
            rival.World = (robot.Node.World + robot.Node.Forward * distance) with { Y = rival.World.Y };
    }

    /// <summary>Turns the rival as at the fight's start, and puts it where two robots stand well.</summary>
    public void ResetRival()
    {
        if (robot.opponentAnimController is not { } rival)
            return;

        rival.Node.WorldRotation = rival.Marks.HomeTurn;
        PutRivalAhead(SafeDistance);
    }

    /// <summary>Stands before the rival; where the ring is too near behind, both move in.</summary>
    public void StepUp()
    {
        if (robot.opponent is not { } rival)
            return;

        robot.Node.WorldRotation = HomeTurn;
        robot.Node.World = (rival.World + rival.Forward * SafeDistance) with { Y = robot.Node.World.Y };
        if (!IsRingBehind)
            return;

        robot.Node.World += robot.Node.Forward * SafeDistance;
        ResetRival();
        RobotView.Now.Cut();
    }
}
