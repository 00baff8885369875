using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>Moves the camera so that whole bodies stay in the frame. The game's own camera only knows where robots stand, not how far they reach when they fall or cheer.</summary>
public sealed class Framing
{
    const float Aside = 0.9f, Top = 0.93f, Bottom = 0.8f;           // how far bodies may reach, as shares of half the frame's width and height
    const float FarthestAside = 2.2f, FarthestBack = 1.5f;          // metres that the camera may move
    const float Pace = 9, Hurry = 22;                   // stiffness of its spring in radians a second, usually and while a robot falls
    const float Ahead = 5, Crown = 0.4f;                // frames by which it looks ahead when a robot flies; metres above the neck
    const float ComesIn = 6;                            // frames after which a robot that jumps into the ring has to be in the frame
    const float Arrived = 0.95f;                        // share of the way back to the fight's camera after which a flight is over
    const float Jumps = 0.4f, NewPlace = 4;             // metres between two frames: both robots were moved; another fight has begun
    const float Along = 20;                             // stiffness in radians a second when a close shot follows a head or hand
    const float Tall = 2.05f;                           // metres: the height of the rival for which flights are written

    Spring _off;                                        // how far the camera has moved aside, up and back
    Vector3 _eye;                                       // its position without that, in the last frame
    float _atHome;
    bool _wasFights;
    Vector3 _way;
    float _wider = 1;                                   // a factor for the field of view, for a taller rival
    Fighter? _special;                                  // the robot that is playing its special
    Spring _along;                                      // how far the camera has moved with the head or hand that this shot follows
    float _shot;                                        // the frame in which the shot began
    Vector3 _begin;                                     // where that head or hand was then

    public Viewpoint Move(Viewpoint camera)
    {
        Vector3 way = _way + _along.At + Vector3.UnitY * Higher(camera);
        return Widen(camera) with { Eye = camera.Eye + way, Target = camera.Target + way };
    }

    /// <summary>Called after a cut: the next view is not smoothed.</summary>
    public void Cut() => (_off, _atHome, _wasFights) = (default, 0, false);

    /// <param name="isFights">Whether it is the fight's own camera. The flight of a special is only corrected once the last blow has thrown the rival.</param>
    /// <param name="hasDisplay">Whether the fight's display covers the bottom of the frame.</param>
    public void Follow(Viewpoint camera, float aspect, IReadOnlyList<Fighter> fighters, bool isFights, bool hasDisplay, float seconds)
    {
        float atHome = 1;
        if (!isFights)
            atHome = fighters.Select(fighter => fighter.Movement.Flight?.AtHome(fighter.Frame) ?? 0).DefaultIfEmpty().Max();
        Fighter? special = fighters.FirstOrDefault(fighter => fighter.Movement is { Flight: not null, Strikes.Count: > 0 });
        _special = special;
        _wider = special?.Rival is { } rival ? float.Lerp(MathF.Max(1, rival.Robot.Crown / Tall), 1, atHome) : 1;
        GoAlong(1 - atHome, seconds);
        View view = new(Widen(camera), aspect);
        bool showsLanding = special != null && HasThrown(special) && fighters.All(fighter => view.Shows(fighter.Joint(Rig.Pelvis)));
        float help = showsLanding ? 1 : atHome;
        bool hasMoved = _wasFights ? Vector3.Distance(_eye, camera.Eye) is > Jumps and < NewPlace : _atHome > Arrived;
        bool hasJumped = isFights && hasMoved;
        if (help == 0)
            _off = default;
        else if (hasJumped)                             // the robots were moved meanwhile: the camera glides to them
            _off.At += new Vector3(Vector3.Dot(_eye - camera.Eye, view.Right), _eye.Y - camera.Eye.Y, 0);
        (_eye, _atHome, _wasFights) = (camera.Eye, atHome, isFights);

        float pace = fighters.Any(Flies) ? Hurry : Pace;
        _off.Step(Wanted(view, fighters, hasDisplay) * help, pace, damp: 1, seconds);
        _way = view.Right * _off.At.X + Vector3.UnitY * _off.At.Y - view.Forward * _off.At.Z;
    }

    /// <summary>Follows the head or hand that a close shot is about.</summary>
    void GoAlong(float share, float seconds)
    {
        if (_special?.Movement.Flight!.Shot(_special.Frame) is not (var since, { } subject))
        {
            (_shot, _along) = (0, default);
            return;
        }
        Fighter followed = subject.IsRivals ? _special.Rival ?? _special : _special;
        Vector3 place = Spot.On(followed, subject.Bone).Now;
        if (since != _shot)
            (_shot, _begin, _along) = (since, place, default);
        _along.Step((place - _begin) * share, Along, damp: 1, seconds);
    }

    static Vector3 Wanted(View view, IReadOnlyList<Fighter> fighters, bool hasDisplay)
    {
        float wide = view.Reach.X * Aside, high = view.Reach.Y * Top, low = view.Reach.Y * Bottom;
        float least = float.MinValue, most = float.MaxValue;        // how far aside the camera has to be to show everything on the right, and on the left
        float tooHigh = 0, room = float.MaxValue;                   // metres above the frame, and free ones at its bottom
        foreach (Fighter fighter in fighters)
        {
            if (fighter.Movement.Leaves || fighter.Movement.IsEntrance && fighter.Frame < ComesIn)
                continue;
            for (int bone = 0; bone < Rig.Count; bone++)
                KeepPart(fighter, bone, inHeight: !hasDisplay || bone <= Rig.Head);     // fists may swing out of the frame
            if (Flies(fighter) || !hasDisplay)
                foreach (LoosePart part in fighter.Robot.LooseParts)
                    KeepPart(fighter, part.Bone, inHeight: !hasDisplay);
            if (Flies(fighter))
            {
                Keep(fighter.WillBe(Rig.Head, fighter.Frame + Ahead), Crown);
                Keep(fighter.WillBe(Rig.Head), Crown);
            }
        }
        float rise = hasDisplay ? 0 : Math.Clamp(room, 0, tooHigh);
        float back = Math.Clamp(MathF.Max((least - most) / (2 * wide), (tooHigh - rise) / high), 0, FarthestBack);
        (least, most) = (least - back * wide, most + back * wide);
        float side = least < most ? Math.Clamp(0, least, most) : (least + most) / 2;
        return new(Math.Clamp(side, -FarthestAside, FarthestAside), rise, back);

        void KeepPart(Fighter fighter, int bone, bool inHeight)
        {
            var (middle, half) = fighter.Robot.Box[bone];
            Matrix4x4 place = fighter.World[bone];
            middle = Vector3.Transform(middle, place);
            Keep(middle, Half(place, half, view.Right));
            if (!inHeight)
                return;

            float y = Vector3.Dot(middle - view.Eye, view.Up), far = Vector3.Dot(middle - view.Eye, view.Forward);
            float halfHeight = Half(place, half, view.Up);
            tooHigh = MathF.Max(tooHigh, y + halfHeight - far * high);
            room = MathF.Min(room, y - halfHeight + far * low);
        }

        void Keep(Vector3 part, float halfWidth)
        {
            float x = Vector3.Dot(part - view.Eye, view.Right), far = Vector3.Dot(part - view.Eye, view.Forward);
            least = MathF.Max(least, x + halfWidth - far * wide);
            most = MathF.Min(most, x - halfWidth + far * wide);
        }
    }

    /// <summary>Half the extent of an oriented box in a direction.</summary>
    static float Half(in Matrix4x4 turn, Vector3 half, Vector3 way) =>
        Vector3.Dot(half, Vector3.Abs(Vector3.TransformNormal(way, Matrix4x4.Transpose(turn))));

    /// <summary>Flights are written for a rival of average height: moves a close shot of another one's face up or down.</summary>
    float Higher(Viewpoint camera)
    {
        const float Floor = 0.6f, Head = 1.5f, Near = 0.5f, Close = 0.75f, Wide = 1.15f;       // metres; Close and Wide are half the height of what the frame shows
        if (_special?.Rival is not { } rival)
            return 0;

        Vector3 way = Vector3.Normalize(camera.Target - camera.Eye), level = way with { Y = 0 }, at = _special.InScene(0, 0, 1);
        float far = Vector3.Dot((at - camera.Eye) with { Y = 0 }, level) / level.LengthSquared();
        if (far <= 0)
            return 0;
        Vector3 seen = camera.Eye + way * far;
        float shown = far * MathF.Tan(float.DegreesToRadians(camera.Fov) / 2);
        float isClose = Math.Clamp((Wide - shown) / (Wide - Close), 0, 1);
        float isOfRival = Math.Clamp(2 - Vector3.Distance(seen with { Y = 0 }, at) / Near, 0, 1);
        float isOfFace = Math.Clamp((seen.Y - Floor) / (Head - Floor), 0, 1);
        return (rival.Robot.Crown - Tall) * (isClose * isOfRival) * isOfFace;
    }

    /// <summary>Whether the last blow has landed, and the last shot has begun.</summary>
    static bool HasThrown(Fighter special) =>
        special.Frame >= special.Movement.Strikes[^1].Frame && special.Frame >= special.Movement.Flight!.LastCut;

    Viewpoint Widen(Viewpoint camera)
    {
        float half = MathF.Tan(float.DegreesToRadians(camera.Fov) / 2) * _wider;
        return camera with { Fov = 2 * float.RadiansToDegrees(MathF.Atan(half)) };
    }

    static bool Flies(Fighter fighter) => fighter.Movement.Falls && !fighter.Movement.EntersOrLeaves && !fighter.IsAtEnd;
}
