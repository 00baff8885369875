using System.Numerics;

namespace Clankdown.Art;

/// <summary>How far a robot on guard reaches out in front of its place, in metres.</summary>
readonly record struct Front(float Hands, float Trunk, float Shins, float Shield)
{
    const float HandsPass = 0.4f;      // metres by which hands may reach past each other, but not past a shield
    const float ShinsPass = 0.15f;

    /// <summary>The distance at which both stand at ease.</summary>
    public static float Apart(Front one, Front other) => MathF.Max(
        MathF.Max(one.Shins + other.Shins, one.Hands + other.Hands - HandsPass),
        MathF.Max(OffHands(one, other), OffHands(other, one)));

    /// <summary>The distance at which hands do not touch the other's shield, or a leg that is held high.</summary>
    static float OffHands(Front one, Front other) => MathF.Max(one.Shield, one.Shins - ShinsPass) + other.Hands;

    /// <summary>Widened to the body's current pose.</summary>
    public Front With(Body now, Post post) => new(
        Farthest(now, post, Hands, Rig.Hand(0), Rig.Hand(1)),
        Farthest(now, post, Trunk, Rig.Chest, Rig.Belly),
        Farthest(now, post, Shins, Rig.Calf(0), Rig.Calf(1)),
        now.Robot.Shield is { } shield ? Farthest(now, post, Shield, shield) : 0);

    static float Farthest(Body body, Post post, float farthest, params ReadOnlySpan<int> bones)
    {
        foreach (int bone in bones)
            foreach (Vector3 point in body.Robot.Hull[bone])
                farthest = MathF.Max(farthest, Vector3.Dot(Vector3.Transform(point, body.Place(bone)) - post.Place, post.Forward));
        return farthest;
    }
}
