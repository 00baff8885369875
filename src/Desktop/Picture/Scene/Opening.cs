using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;

namespace Clankdown.Desktop.Picture;

/// <summary>The opening shots of a fight: the rival's face, then that of the player's robot, and then the ring.</summary>
sealed class Opening
{
    /// <summary>Seconds until the shot of the player's robot.</summary>
    public const float Second = 1.25f;
    const float Both = 2.7f, Back = 3.9f;       // seconds until the shot of both, and until the camera has reached its place for the fight

    float _time = Back;

    bool Runs => _time < Back;

    /// <param name="isWaiting">Whether the bell has not rung yet.</param>
    public void Follow(bool isWaiting, float seconds) => _time = isWaiting || Runs ? _time + seconds : Back;

    /// <summary>Starts the opening of another fight.</summary>
    public void Begin() => _time = 0;

    /// <summary>The robots that are drawn: only one at a time while they greet, as the other one's arms would hide its face.</summary>
    public IReadOnlyList<Fighter> Seen(IReadOnlyList<Fighter> fighters)
    {
        if (_time >= Both || Pair(fighters) is not var (own, rival))
            return fighters;

        return [_time < Second ? rival : own];
    }

    public Viewpoint Film(Viewpoint fight, IReadOnlyList<Fighter> fighters)
    {
        if (!Runs || Pair(fighters) is not var (own, rival))
            return fight;

        if (_time < Second)
            return Face(rival, _time);
        if (_time < Both)
            return Face(own, _time - Second);
        return Viewpoint.Mix(Ring(fight), fight, Ease.InOut((_time - Both) / (Back - Both)));
    }

    static (Fighter Own, Fighter Rival)? Pair(IReadOnlyList<Fighter> fighters)
    {
        if (fighters is not [var one, var other] || one.Post.IsMirrored == other.Post.IsMirrored)
            return null;
        return one.Post.IsMirrored ? (other, one) : (one, other);
    }

    /// <summary>The fight's view, but from the floor and a little nearer.</summary>
    static Viewpoint Ring(Viewpoint fight)
    {
        const float Floor = 0.3f, Nearer = 0.5f, Rises = 0.13f;         // metres; of the way ahead
        Vector3 way = (fight.Target - fight.Eye) with { Y = 0 }, eye = (fight.Eye + way * Nearer) with { Y = Floor };
        return fight with { Eye = eye, Target = eye + way + Vector3.UnitY * Rises };
    }

    /// <summary>
    /// A shot of a robot's face from below, half from the front, which follows it down when it bows. The other half of the frame is free for its name.
    /// </summary>
    static Viewpoint Face(Fighter fighter, float time)
    {
        const float Upright = 0.74f, Follows = 0.8f;                    // of the robot's height, at which an upright head is at least; of the head's way down
        const float Near = 2.6f, Lens = 34, Comes = 0.14f;              // metres; degrees; metres a second
        const float Front = 0.64f, Beside = 0.42f;                      // radians from the side; metres from the robot to the middle of the frame
        const float Chest = 0.6f, Chin = 0.77f;                         // of its height
        const float Usual = 0.8f, Farther = 1.1f;                       // width of shoulders and arms in metres; how far the camera goes back for each metre more
        (Post post, Robot robot) = (fighter.Post, fighter.Robot);
        float span = robot.Offset[Rig.UpperArm(0)].X + robot.Arm;
        float near = Near + MathF.Max(0, span - Usual) * Farther - Comes * time;
        (float ahead, float aside) = MathF.SinCos(Front);
        Vector3 way = post.Forward * ahead + Vector3.UnitZ * aside;
        Vector3 middle = post.Place + (post.Forward * aside - Vector3.UnitZ * ahead) * Beside;
        Vector3 eye = middle + way * near + Vector3.UnitY * (robot.Crown * Chest), target = middle + Vector3.UnitY * (robot.Crown * Chin);
        Vector3 down = Vector3.UnitY * (Follows * MathF.Min(0, fighter.Joint(Rig.Head).Y - robot.Crown * Upright));
        return new(eye + down * 0.5f, target + down, Lens);
    }
}
