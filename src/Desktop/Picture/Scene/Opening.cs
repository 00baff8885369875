using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;

namespace Clankdown.Desktop.Picture;

/// <summary>How a fight opens: the face of the rival that greets, that of the player's robot, and then the ring.</summary>
sealed class Opening
{
    /// <summary>Seconds from the first picture: until the player's robot greets, until both are seen, and until the camera is back.</summary>
    public const float Second = 1.25f;
    const float Both = 2.7f, Back = 3.9f;
    const float Corner = 0.85f;         // metres from the middle: there a robot waits for the bell

    float _time = Back;

    /// <summary>Whether the camera is still on its way to the fight.</summary>
    bool Runs => _time < Back;

    /// <param name="isWaiting">The bell has not rung.</param>
    public void Follow(bool isWaiting, float seconds) => _time = isWaiting || Runs ? _time + seconds : Back;

    /// <summary>Starts the opening of another fight.</summary>
    public void Begin() => _time = 0;

    /// <summary>Each is alone while it greets: the other one's arms would be in the picture, and its shoulders before the face.</summary>
    public IReadOnlyList<Fighter> Seen(IReadOnlyList<Fighter> fighters) => _time < Both && Pair(fighters) is var (own, rival) ? [_time < Second ? rival : own] : fighters;

    public Viewpoint Film(Viewpoint fight, IReadOnlyList<Fighter> fighters)
    {
        if (!Runs || Pair(fighters) is not var (own, rival))
            return fight;

        return _time < Second ? Face(rival, _time)
            : _time < Both ? Face(own, _time - Second)
            : Viewpoint.Mix(Ring(fight), fight, Ease.InOut((_time - Both) / (Back - Both)));
    }

    /// <summary>What the first picture will show, as long as nobody stands in the ring yet.</summary>
    public static Viewpoint First(Robot rival) => Face(Post.InLine(Corner, facesLeft: true), rival, time: 0);

    static (Fighter Own, Fighter Rival)? Pair(IReadOnlyList<Fighter> fighters) =>
        fighters is not [var one, var other] || one.Post.IsMirrored == other.Post.IsMirrored ? null
        : one.Post.IsMirrored ? (other, one) : (one, other);

    /// <summary>The fight's view from the floor, and a little nearer.</summary>
    static Viewpoint Ring(Viewpoint fight)
    {
        const float Floor = 0.3f, Nearer = 0.5f, Rises = 0.13f;         // metres; of the way ahead
        Vector3 way = (fight.Target - fight.Eye) with { Y = 0 }, eye = (fight.Eye + way * Nearer) with { Y = Floor };
        return fight with { Eye = eye, Target = eye + way + Vector3.UnitY * Rises };
    }

    /// <summary>Goes down with a robot that bows.</summary>
    static Viewpoint Face(Fighter fighter, float time)
    {
        const float Upright = 0.74f, Follows = 0.8f;                    // of its height: where a head is at least; of its way down
        Viewpoint face = Face(fighter.Post, fighter.Robot, time);
        Vector3 down = Vector3.UnitY * (Follows * MathF.Min(0, fighter.Joint(Rig.Head).Y - fighter.Robot.Crown * Upright));
        return face with { Eye = face.Eye + down * 0.5f, Target = face.Target + down };
    }

    /// <summary>Looks up to the robot's face, half from the front. It stands to one side: its name has the other.</summary>
    static Viewpoint Face(Post post, Robot robot, float time)
    {
        const float Near = 2.6f, Lens = 34, Comes = 0.14f;              // metres; degrees; metres a second
        const float Front = 0.64f, Beside = 0.42f;                      // radians from the side; metres from the robot to the middle of the picture
        const float Chest = 0.6f, Chin = 0.77f;                         // of its height
        const float Usual = 0.8f, Farther = 1.1f;                       // metres that shoulders and arms may take; metres that the camera goes back for each one more
        float near = Near + MathF.Max(0, Span(robot) - Usual) * Farther - Comes * time;
        (float ahead, float aside) = MathF.SinCos(Front);
        Vector3 way = post.Forward * ahead + Vector3.UnitZ * aside, middle = post.Place + (post.Forward * aside - Vector3.UnitZ * ahead) * Beside;
        return new(middle + way * near + Vector3.UnitY * (robot.Crown * Chest), middle + Vector3.UnitY * (robot.Crown * Chin), Lens);
    }

    static float Span(Robot robot) => robot.Offset[Rig.UpperArm(0)].X + robot.Arm;
}
