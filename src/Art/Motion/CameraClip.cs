using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// The camera move of a special, played on the node that carries the camera, below one that stands where the robot stands.
/// The node's scale along its view zooms: 2 shows half as much.
/// </summary>
public sealed class CameraClip : Clip
{
    /// <summary>The field of view of the camera on the node at scale 1, in degrees.</summary>
    public const float Lens = 30;

    /// <summary>The share of a special's distance at which the rival stands: the rules put it there.</summary>
    public const float Nearness = 0.95f;

    const string Tour = "tour";         // the camera move of the showcase
    const string Spotlight = "spotlight";       // the camera move for the winner
    const float Middle = 0.95f, Face = 1.55f;       // metres: heights of the middle and the face of the robot for which the tour is written
    const float FacePart = 0.9f;        // height of the face, as a share of the robot's height
    const float AloneWith = 2;          // metres, in scenes without a rival
    const float Winner = 2.1f;          // metres: height of the robot for which the spotlight is written
    const float Nearest = 0.84f, Farthest = 1.12f;      // limits of its scale for smaller and taller winners

    readonly KeyedPath _course;
    readonly float _apart, _side, _lift, _size;
    readonly Viewpoint _home;
    readonly Func<Vector3, Vector3> _place;     // cached, so that no step allocates a delegate

    CameraClip(string name, Movement movement, float apart, float lift, float size, bool mirrored) : base(name, movement.Length / Movement.FramesPerSecond)
    {
        _course = movement.Flight ?? throw new FormatException($"{movement.Source(0)}: the clip has no camera");
        _apart = apart;
        _side = mirrored ? 1 : -1;
        _lift = lift;
        _size = size;
        _place = Place;
        Viewpoint fight = Viewpoint.Fight;
        _home = new Viewpoint(Place(new(fight.Eye.Z, fight.Eye.Y, 0.5f)), Place(new(0, fight.Target.Y, 0.5f)), fight.Fov);
    }

    /// <param name="asset">"spcam@hazmat_sp1", for a robot on the right "spcam_opp@hazmat_sp1".</param>
    public static Clip Read(ContentFolder folder, string asset)
    {
        string name = asset[(asset.IndexOf('@') + 1)..];
        Roster.Entry robot = Roster.Of(folder)[RobotClip.Owner(name)];
        string move = name[(robot.Id.Length + 1)..];
        bool isTour = move == "showcase";
        Movement movement = Moves.Of(folder, robot.Id)[isTour ? Tour : move];
        float apart = movement.Data is { HitDistance: > 0 } data ? (data.HitDistance + robot.Reach) * Nearness : AloneWith;
        float lift = isTour ? robot.Height * FacePart - Face : 0;
        float size = move == Spotlight ? Math.Clamp(robot.Height / Winner, Nearest, Farthest) : 1;
        return new CameraClip(name, movement, apart, lift, size, mirrored: asset.StartsWith("spcam_opp@", StringComparison.Ordinal));
    }

    protected override Pose At(float time)
    {
        Viewpoint seen = Filming.At(_course, time * Movement.FramesPerSecond, _home, _place, isMirrored: _side > 0);
        Vector3 way = Vector3.Normalize(seen.Target - seen.Eye);
        return new(
            seen.Eye,
            Quaternion.CreateFromYawPitchRoll(MathF.Atan2(way.X, way.Z), -MathF.Asin(way.Y), float.DegreesToRadians(seen.Tilt)),
            new Vector3(1, 1, HalfWidth(Lens) / HalfWidth(seen.Fov)));
    }

    Vector3 Place(Vector3 at)
    {
        float lift = _lift * Math.Clamp((at.Y - Middle) / (Face - Middle), 0, 1);
        return _size * new Vector3(at.X * _side, at.Y + lift, at.Z * _apart);
    }

    static float HalfWidth(float degrees) => MathF.Tan(float.DegreesToRadians(degrees) / 2);
}
