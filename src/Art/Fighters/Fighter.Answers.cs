using System.Numerics;

namespace Clankdown.Art;

/// <content>Queries for its rival, the camera, effects and measurements.</content>
public sealed partial class Fighter
{
    /// <summary>Where the weapon's edge was in the last moments, newest first.</summary>
    public IReadOnlyList<(Vector3 From, Vector3 To, float Age)> Trail => _trail.Pieces;

    /// <summary>The props of its special that are in the ring now.</summary>
    public IEnumerable<Prop> Things => Props.InRing(this);

    /// <summary>Whether one of them is a painted backdrop, so that the arena's own foreground has to be hidden.</summary>
    public bool HasBackdrop => Things.Any(thing => Robot.Box[thing.Bone].Half.Z > Props.Backdrop);

    /// <summary>The tint that covers it: linear colour, and how much of it.</summary>
    public Vector4 Coat => Looks.IsSecret ? Looks.Night : Movement.CoatAt(Frame);

    /// <summary>The blow that is under way, or has just landed.</summary>
    public Strike? Blow => _aim.Blow;

    /// <summary>The speed at which its trunk has just hit the floor, in metres a second; 0 if it has not.</summary>
    public float Landed => _landing.Speed;

    /// <summary>Whether it stands on its hands, or turns over in the air.</summary>
    public bool IsUpsideDown => Joint(Rig.Head).Y < Joint(Rig.Pelvis).Y - 0.3f;

    /// <summary>Whether it holds or strikes its rival.</summary>
    public bool Touches => Movement.Grips.Count > 0 || Blow != null;

    /// <summary>Where the knuckles, the sole or the edge of the weapon touch.</summary>
    public Vector3 StrikePoint => _impact.Point;
    public Vector3 StrikeDirection => _impact.Direction;

    /// <summary>By how many metres the last blow missed its mark.</summary>
    public float Miss => _impact.Miss;

    /// <summary>Whether it will still be lying, getting up, or on its way in or out of the ring after so many frames, so that nobody can hit it.</summary>
    internal bool IsAwayFor(float frames)
    {
        if (Movement.Leaves)
            return true;
        if (!Movement.Falls && !Movement.IsEntrance)
            return false;

        return Movement.Next != "stance" || Frame + frames < (Movement.Data?.Ready ?? Movement.Length);
    }

    /// <summary>The distance at which both stand at ease.</summary>
    public static float RoomFor(Fighter one, Fighter other) => Front.Apart(one.Front, other.Front);

    public Vector3 Joint(int bone) => World[bone].Translation;

    /// <summary>Where a bone of the trunk will be at a frame of its movement, or at its end.</summary>
    public Vector3 WillBe(int bone, float frame = float.MaxValue)
    {
        Forecast.Show(MathF.Min(frame, Movement.Length));
        return Vector3.Transform(Forecast.Joint(bone), ToRing);
    }

    /// <summary>How far a bone will move within so many frames, while a struck robot returns to its stance.</summary>
    internal Vector3 Recovers(int bone, float frames) => Movement.IsAnswer ? WillBe(bone, Frame + frames) - WillBe(bone, Frame) : default;

    /// <summary>A place in the scene of a special: side (towards the fight camera) and up in metres, forward 0 at this fighter and 1 at its rival.</summary>
    public Vector3 InScene(float side, float up, float forward) => Post.ToScene(new(-side, up, forward * Apart));

    /// <summary>Where the clip's camera is now; the fight's own camera if the clip has no camera move at this frame.</summary>
    public Viewpoint Filmed(Viewpoint fight) =>
        Movement.Flight is { } flight && flight.Runs(Frame) ? Filming.At(flight, Frame, fight, at => InScene(at.X, at.Y, at.Z), Post.IsMirrored) : fight;

    /// <summary>How far a holding hand is from the body that it holds, in metres.</summary>
    public float GripMiss(int side) => _grasp.Miss(side);

    /// <summary>How many metres a leg is too short to reach the place of its foot.</summary>
    public float TooShort(int side) => _legs.TooShort(side);

    internal float Knuckles(int side) => Robot.Knuckles(side, Movement.Drawn(Frame));

    /// <summary>The bone that a blow hits: while guarding the shield, or the front arm if there is none.</summary>
    internal int BoneHitBy(Strike blow)
    {
        if (Guards)
            return Robot.Shield ?? FrontForearm;

        return Robot.Hull[blow.TargetBone].Length > 0 ? blow.TargetBone : Rig.Chest;       // some robots have no belly
    }

    /// <summary>The ellipsoid around a bone that is hit. On a guarding arm, parts that stick out do not count.</summary>
    internal (Vector3 Middle, Vector3 Half) Target(int bone) => Guards ? Robot.Bulk[bone] : Robot.Box[bone];

    int FrontForearm => Rig.Forearm(Vector3.Dot(Joint(Rig.Hand(0)) - Joint(Rig.Hand(1)), Post.Forward) > 0 ? 0 : 1);
}
