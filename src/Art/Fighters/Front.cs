using System.Numerics;

namespace Clankdown.Art;

/// <summary>How far a robot on guard reaches out in front of its place, in metres.</summary>
readonly record struct Front(float Hands, float Trunk, float Shins)
{
    const float HandsPass = 0.15f;      // metres: guards may reach past each other

    /// <summary>The distance at which both stand at ease.</summary>
    public static float Apart(Front one, Front other) => MathF.Max(
        one.Shins + other.Shins,
        (one.Hands + other.Trunk + other.Hands + one.Trunk) / 2 - HandsPass);

    /// <summary>The farthest of this and of what a fighter does now.</summary>
    public Front With(Fighter now) => new(
        Farthest(now, Hands, Rig.Hand(0), Rig.Hand(1)),
        Farthest(now, Trunk, Rig.Chest, Rig.Belly),
        Farthest(now, Shins, Rig.Calf(0), Rig.Calf(1)));

    static float Farthest(Fighter fighter, float farthest, params ReadOnlySpan<int> bones)
    {
        foreach (int bone in bones)
            foreach (Vector3 point in fighter.Robot.Hull[bone])
                farthest = MathF.Max(farthest, Vector3.Dot(Vector3.Transform(point, fighter.World[bone]) - fighter.Post.Place, fighter.Post.Forward));
        return farthest;
    }
}
