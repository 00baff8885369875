using System.Globalization;
using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tools;

/// <summary>Finds specials that are filmed from too far away, only from the front, or with a cut at the wrong moment.</summary>
static class CameraCheck
{
    const float Apart = 1.9f;                           // metres between two robots
    const float Close = 1.7f;                           // height of a close shot, in metres
    const float Aside = 25, Low = 0.6f, High = 2.6f;    // degrees from the front, and metres above the floor, of an unusual view
    const int Look = 10;                                // frames that a shot needs to be noticed
    const int Stands = 6;                               // frames after a blow without a cut
    const float Opens = 1.1f, Jump = 0.3f;              // how much the shot may widen at a blow; metres in one frame that mean a cut

    const float Before = 0.35f, Lens = 0.25f;           // metres from the camera to a sphere, and its radius: what is inside is cut off
    const float Wide = 16 / 9f, Step = 1 / 60f;

    static readonly string[] Specials = ["sp1", "sp2", "sp3"];
    static readonly Viewpoint Home = new(
        new(Viewpoint.Fight.Eye.Z, Viewpoint.Fight.Eye.Y, Apart / 2),
        new(0, Viewpoint.Fight.Target.Y, Apart / 2),
        Viewpoint.Fight.Fov);

    public static IEnumerable<string> Find(string robot, string[] rivals) =>
        Specials.SelectMany(special => Faults(Cast.Moves(robot)[special]).Concat(Holes(robot, special, rivals)));

    static IEnumerable<string> Faults(Movement clip)
    {
        Viewpoint[] seen = [.. Enumerable.Range(0, (int)clip.Length).Select(frame => Filming.At(clip.Flight!, frame, Home, at => at with { Z = at.Z * Apart }))];
        float closest = seen.Select(Height).Order().ElementAt(Look);
        if (closest > Close)
            yield return Fault(0, $"never comes near: the closest picture is {closest:0.0} m high");
        if (seen.Count(IsAside) < Look)
            yield return Fault(0, $"is seen from the front only");
        foreach (int blow in clip.Strikes.Select(strike => (int)strike.Frame))
        {
            if (Height(seen[blow]) > Height(seen[blow - Look]) * Opens)
                yield return Fault(blow, $"the picture opens up on the blow, from {Height(seen[blow - Look]):0.0} to {Height(seen[blow]):0.0} m");
            if (Enumerable.Range(blow + 1, Stands - 1).Any(frame => Vector3.Distance(seen[frame].Eye, seen[frame - 1].Eye) > Jump))
                yield return Fault(blow, $"cuts while the fighters still stand in the blow");
        }

        string Fault(int frame, FormattableString text) => $"{clip.Source(frame)}: {clip.Name} frame {frame}: {text.ToString(CultureInfo.InvariantCulture)}";
    }

    /// <summary>Plays a special, and reports what comes too close to the camera.</summary>
    static IEnumerable<string> Holes(string robot, string special, string[] rivals)
    {
        foreach (string rival in rivals)
        {
            Practice scene = new(Cast.Dummy(robot), Cast.Dummy(rival), Cast.Moves(robot), special, 0, Cast.Moves(rival));
            Framing framing = new();
            for (; scene.Running; scene.Step())
            {
                Viewpoint flight = scene.Me.Filmed(Viewpoint.Fight);
                framing.Follow(flight, Wide, [scene.Me, scene.Rival], isFights: false, hasDisplay: true, Step);
                Viewpoint seen = framing.Move(flight);
                Vector3 lens = seen.Eye + Vector3.Normalize(seen.Target - seen.Eye) * Before;
                Fighter? near = Array.Find([scene.Me, scene.Rival], fighter => IsAt(fighter, lens));
                if (near == null)
                    continue;

                yield return $"{scene.Movement.Source(scene.Me.Frame)}: {special} frame {scene.Me.Frame:0}: {near.Robot.Name} is before the lens, against {rival}";
                break;
            }
        }
    }

    static bool IsAt(Fighter fighter, Vector3 lens)
    {
        for (int bone = 0; bone < Rig.Count; bone++)
        {
            var (middle, half) = fighter.Robot.Box[bone];
            if (half == Vector3.Zero || !Matrix4x4.Invert(fighter.World[bone], out Matrix4x4 toBone))
                continue;
            Vector3 fromMiddle = Vector3.Abs(Vector3.Transform(lens, toBone) - middle);
            if (Vector3.Max(fromMiddle - half, Vector3.Zero).Length() < Lens)
                return true;
        }
        return false;
    }

    static float Height(Viewpoint view) => 2 * Vector3.Distance(view.Eye, view.Target) * MathF.Tan(float.DegreesToRadians(view.Fov) / 2);

    static bool IsAside(Viewpoint view)
    {
        Vector3 way = view.Target - view.Eye;
        return view.Eye.Y is < Low or > High || MathF.Abs(MathF.Atan2(way.Z, -way.X)) > float.DegreesToRadians(Aside);
    }
}
