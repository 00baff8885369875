using System.Numerics;

namespace Clankdown.Art;

/// <content>What a fighter is doing now, and where: its movement, its place, its bones and its rival. The parts of the animation read this.</content>
public sealed partial class Fighter
{
    readonly Posture _struck = new();
    float _yields = 1;                  // how far a blow pushes it, relative to its clip

    public Robot Robot { get; }

    public Fighter? Rival { get; private set; }

    public Movement Movement { get; private set; }

    public float Frame => Time * Movement.FramesPerSecond;
    public bool Guards => Movement.Name.StartsWith("upperblock", StringComparison.Ordinal);

    /// <summary>The bones in the ring.</summary>
    public Matrix4x4[] World { get; }

    public Body Body { get; }

    internal float Time { get; private set; }         // of the movement, in seconds
    internal float Apart => Rival == null ? 2 : Vector3.Distance(Rival.Post.Place, Post.Place);
    internal Front Front { get; private set; }
    internal TrunkForecast Forecast { get; }

    Skeleton Skeleton { get; }

    int FrontForearm => Rig.Forearm(Vector3.Dot(Joint(Rig.Hand(0)) - Joint(Rig.Hand(1)), Post.Forward) > 0 ? 0 : 1);

    /// <summary>The distance at which both stand at ease.</summary>
    public static float RoomFor(Fighter one, Fighter other) => Front.Apart(one.Front, other.Front);

    public Vector3 Joint(int bone) => World[bone].Translation;

    /// <summary>Where a bone of the trunk will be at a frame of its movement, or at its end.</summary>
    public Vector3 WillBe(int bone, float frame = float.MaxValue)
    {
        Forecast.Show(MathF.Min(frame, Movement.Length));
        return Vector3.Transform(Forecast.Joint(bone), Post.Matrix);
    }

    /// <summary>A place in the scene of a special: side (towards the fight camera) and up in metres, forward 0 at this fighter and 1 at its rival.</summary>
    public Vector3 InScene(float side, float up, float forward) => Post.ToScene(new(-side, up, forward * Apart));

    /// <summary>Where the clip's camera is now; the fight's own camera if the clip has no camera move at this frame.</summary>
    public Viewpoint Filmed(Viewpoint fight)
    {
        if (Movement.Flight is not { } flight || !flight.Runs(Frame))
            return fight;
        return Filming.At(flight, Frame, fight, at => InScene(at.X, at.Y, at.Z), Post.IsMirrored);
    }

    /// <summary>Samples the movement. How far a blow pushes the robot depends on the weights of both.</summary>
    internal void Sample(float time, Posture pose)
    {
        Movement.Sample(time, pose);
        if (_yields != 1)
        {
            Movement.Sample(0, _struck);
            pose.Stretch(_struck, _yields);
        }
    }

    /// <summary>Whether it will still be lying, getting up, or on its way in or out of the ring after so many frames, so that nobody can hit it.</summary>
    internal bool IsAwayFor(float frames)
    {
        if (Movement.Leaves)
            return true;
        if (!Movement.Falls && !Movement.IsEntrance)
            return false;

        return Movement.Next != "stance" || Frame + frames < (Movement.Data?.Ready ?? Movement.Length);
    }

    /// <summary>How far a bone will move within so many frames, while a struck robot returns to its stance.</summary>
    internal Vector3 Recovers(int bone, float frames) => Movement.IsAnswer ? WillBe(bone, Frame + frames) - WillBe(bone, Frame) : default;

    internal float Knuckles(int side) => Robot.Knuckles(side, Movement.Drawn(Frame));

    /// <summary>The bone that a blow hits: while guarding the shield, or the front arm if there is none.</summary>
    internal int BoneHitBy(Strike blow)
    {
        if (Guards)
            return Robot.ShieldArm ?? FrontForearm;

        return Robot.Hull[blow.TargetBone].Length > 0 ? blow.TargetBone : Rig.Chest;       // some robots have no belly
    }

    /// <summary>The ellipsoid around a bone that is hit. On a guarding arm, parts that stick out do not count.</summary>
    internal (Vector3 Middle, Vector3 Half) Target(int bone) => Guards ? Robot.Bulk[bone] : Robot.Box[bone];
}
