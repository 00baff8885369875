using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>Corrects the camera flight that presents a robot: once it has reached the face, it follows a robot that bows, sits down or jumps.</summary>
sealed class Tour
{
    const float Hips = 0.5f, Face = 0.85f;      // shares of a robot's height at which the camera begins to follow the face, and follows it fully
    const float Pace = 9;                       // stiffness of its spring in radians a second

    Spring _along;

    public void End() => _along = default;

    public void Follow(Viewpoint flight, Fighter shown, float seconds)
    {
        Robot robot = shown.Robot;
        Vector3 way = flight.Target - flight.Eye, level = way with { Y = 0 };
        float far = Vector3.Dot(shown.Post.Place - flight.Eye, level) / level.LengthSquared();
        Vector3 seen = flight.Eye + way * far, face = Vector3.Transform(robot.Bulk[Rig.Head].Middle, shown.World[Rig.Head]);
        float share = Math.Clamp((seen.Y / robot.Crown - Hips) / (Face - Hips), 0, 1);
        _along.Step((face - seen) * share, Pace, damp: 1, seconds);
    }

    public Viewpoint Film(Viewpoint flight) => flight with { Eye = flight.Eye + _along.At, Target = flight.Target + _along.At };
}
