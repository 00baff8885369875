using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>Keeps whole bodies in the picture of a fight: its camera knows where two robots stand, not how far they reach when they fall.</summary>
sealed class Framing
{
    const float Edge = 0.87f, Top = 0.9f;               // of half the picture's width and height, to which joints may reach
    const float FarthestAside = 1.6f, FarthestBack = 1.5f;          // metres
    const float Pace = 9, Hurry = 15;                   // radians a second, and while somebody falls
    const float Arrived = 0.95f;                        // of the way home: the flight is over

    Spring _off;                                        // how far the camera has gone aside, up and back
    Vector3 _eye;                                       // where it was without that in the last picture
    float _atHome;
    bool _wasFights;
    Vector3 _way;

    public Viewpoint Move(Viewpoint camera) => camera with { Eye = camera.Eye + _way, Target = camera.Target + _way };

    /// <param name="isFights">Else it is on a flight of its own, and needs help only on its way home.</param>
    public void Follow(Viewpoint camera, float aspect, List<Fighter> fighters, bool isFights, float seconds)
    {
        float atHome = isFights ? 1 : fighters.Select(fighter => fighter.Movement.Flight?.AtHome(fighter.Frame) ?? 0).DefaultIfEmpty().Max();
        Vector3 forward = Vector3.Normalize(camera.Target - camera.Eye), aside = Vector3.Normalize(Vector3.Cross(forward, Vector3.UnitY));
        if (atHome == 0)
            _off = default;
        else if (isFights && !_wasFights && _atHome > Arrived)         // they have stepped apart or together meanwhile: no jump for that
            _off.At += new Vector3(Vector3.Dot(_eye - camera.Eye, aside), _eye.Y - camera.Eye.Y, 0);
        (_eye, _atHome, _wasFights) = (camera.Eye, atHome, isFights);

        float pace = fighters.Exists(Flies) ? Hurry : Pace;
        _off.Step(Wanted(camera, aspect, forward, aside, fighters) * atHome, pace, damp: 1, seconds);
        _way = aside * _off.At.X + Vector3.UnitY * _off.At.Y - forward * _off.At.Z;
    }

    static Vector3 Wanted(Viewpoint camera, float aspect, Vector3 forward, Vector3 aside, List<Fighter> fighters)
    {
        float wide = MathF.Tan(camera.Fov * MathF.PI / 360) * aspect * Edge;        // half the picture, one metre in front of the eye
        float high = MathF.Tan(camera.Fov * MathF.PI / 360) * Top, tooHigh = 0;     // metres
        Vector3 up = Vector3.Cross(aside, forward);
        float least = float.MinValue, most = float.MaxValue;        // how far aside it sees the last joint on the right, and on the left
        foreach (Fighter fighter in fighters)
        {
            if (fighter.Movement.EntersOrLeaves)
                continue;
            for (int bone = 0; bone < Rig.Count; bone++)
                Keep(fighter.Joint(bone));
            if (Flies(fighter))                         // it sees the place where somebody will lie before he is there
                Keep(fighter.WillBe(Rig.Head));
        }
        float back = Math.Clamp(MathF.Max((least - most) / (2 * wide), tooHigh / high), 0, FarthestBack);
        (least, most) = (least - back * wide, most + back * wide);
        float side = least < most ? Math.Clamp(0, least, most) : (least + most) / 2;
        return new(Math.Clamp(side, -FarthestAside, FarthestAside), 0, back);

        void Keep(Vector3 joint)
        {
            Vector3 to = joint - camera.Eye;
            float x = Vector3.Dot(to, aside), seen = Vector3.Dot(to, forward) * wide;
            (least, most) = (MathF.Max(least, x - seen), MathF.Min(most, x + seen));
            tooHigh = MathF.Max(tooHigh, Vector3.Dot(to, up) - Vector3.Dot(to, forward) * high);
        }
    }

    static bool Flies(Fighter fighter) => fighter.Movement.Falls && !fighter.Movement.EntersOrLeaves && !fighter.IsAtEnd;
}
