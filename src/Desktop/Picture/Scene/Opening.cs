using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;

namespace Clankdown.Desktop.Picture;

/// <summary>How a fight opens: the face of the rival that greets, that of the player's robot, and then the ring.</summary>
sealed class Opening
{
    /// <summary>Seconds from the first picture: until the player's robot greets, and until the camera is back.</summary>
    public const float Second = 1.25f;
    const float Leaves = 2.7f, Back = 3.9f;
    const float Corner = 0.85f;         // metres from the middle: there a robot waits for the bell

    float _time = Back;

    /// <summary>Whether the camera is still on its way to the fight.</summary>
    bool Runs => _time < Back;

    /// <param name="isWaiting">The bell has not rung.</param>
    public void Follow(bool isWaiting, float seconds) => _time = isWaiting || Runs ? _time + seconds : Back;

    /// <summary>Starts the opening of another fight.</summary>
    public void Begin() => _time = 0;

    public Viewpoint Film(Viewpoint fight, IReadOnlyList<Fighter> fighters)
    {
        if (!Runs || fighters is not [var one, var other] || one.Post.IsMirrored == other.Post.IsMirrored)
            return fight;

        (Fighter own, Fighter rival) = one.Post.IsMirrored ? (other, one) : (one, other);
        return _time < Second ? Face(rival, _time) : Viewpoint.Mix(Face(own, _time - Second), fight, Part(Leaves, Back));
    }

    /// <summary>What the first picture will show, as long as nobody stands in the ring yet.</summary>
    public static Viewpoint First(Robot rival) => Face(Post.InLine(Corner, facesLeft: true), rival, time: 0);

    /// <summary>Goes down with a robot that bows.</summary>
    static Viewpoint Face(Fighter fighter, float time)
    {
        const float Upright = 0.74f, Follows = 0.8f;                    // of its height: where a head is at least; of its way down
        Viewpoint face = Face(fighter.Post, fighter.Robot, time);
        Vector3 down = Vector3.UnitY * (Follows * MathF.Min(0, fighter.Joint(Rig.Head).Y - fighter.Robot.Crown * Upright));
        return face with { Eye = face.Eye + down * 0.5f, Target = face.Target + down };
    }

    /// <summary>Looks up to the robot's face from before its chest. It stands to one side: its name has the other.</summary>
    static Viewpoint Face(Post post, Robot robot, float time)
    {
        const float Near = 2.75f, Lens = 34, Comes = 0.14f;             // metres; degrees; metres a second
        const float Ahead = 0.6f, Beside = 0.3f;                        // metres before the robot: the camera, and what it looks at
        const float Chest = 0.6f, Chin = 0.77f;                         // of its height
        const float Usual = 0.8f, Farther = 1.1f;                       // metres that shoulders and arms may take; metres that the camera goes back for each one more
        float near = Near + MathF.Max(0, Span(robot) - Usual) * Farther - Comes * time;
        return new(
            post.Place + post.Forward * Ahead + Vector3.UnitZ * near + Vector3.UnitY * (robot.Crown * Chest),
            post.Place + post.Forward * Beside + Vector3.UnitY * (robot.Crown * Chin),
            Lens);
    }

    static float Span(Robot robot) => robot.Offset[Rig.UpperArm(0)].X + robot.Arm;

    float Part(float from, float until) => Ease.InOut(Math.Clamp((_time - from) / (until - from), 0, 1));
}
