using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Saves drawing where robots are only looked at and hardly move. A new frame is drawn when a change would be visible, and mostly only the part
/// with the robots.
/// </summary>
sealed class Showroom(DrawingLimits limits)
{
    /// <summary>The arena for robots in a scene without one.</summary>
    public const string Place = "garage_arena";

    const float SmallWay = 0.001f;                              // share of the frame's height that a joint may move unseen
    const int FramesOfPlace = 3;                              // one in three frames is drawn in full

    readonly List<Vector2> _joints = [], _before = [];
    (Renderer By, View View, Arena Arena, LightKey Light)? _seen;
    Area _part;
    int _frames;

    /// <summary>For how many seconds the last frame can stay.</summary>
    public double Rest { get; private set; }

    /// <summary>Called when the scene changes: the next frame is drawn in full.</summary>
    public void End() => (_seen, Rest) = (null, 0);

    /// <summary>Returns the part of the next frame that has to be drawn (a dirty rectangle), as shares of its size; null: all.</summary>
    /// <param name="seconds">Since the last frame.</param>
    public Area? Follow(Renderer renderer, in Frame frame, float seconds)
    {
        var seen = (renderer, frame.View, frame.Arena, frame.Light);
        Area before = _part;
        bool isSame = _seen == seen && HasSameJoints(frame.Fighters, frame.View);
        _seen = seen;
        _part = Area.Nothing;
        foreach (Fighter fighter in frame.Fighters)
            _part = _part.With(PartOf(fighter, frame.View, frame.Turned(frame.Light.KeyDirection)));
        Rest = isSame && seconds > 0 ? Math.Min(limits.LongestRest, SmallWay * seconds / Way()) : 0;
        if (!isSame)
            return null;

        _frames++;
        return _frames % FramesOfPlace == 0 ? null : _part.With(before).Within(new(Vector2.Zero, Vector2.One));
    }

    bool HasSameJoints(IReadOnlyList<Fighter> fighters, View view)
    {
        _before.Clear();
        _before.AddRange(_joints);
        _joints.Clear();
        foreach (Fighter fighter in fighters)
            for (int bone = 0; bone < Rig.Count; bone++)
                _joints.Add(view.OnScreen(fighter.Joint(bone)));
        return _joints.Count == _before.Count;
    }

    /// <summary>How far the fastest joint has moved.</summary>
    float Way() => _joints.Zip(_before, Vector2.Distance).DefaultIfEmpty().Max();

    /// <summary>The area of a robot and its shadow.</summary>
    static Area PartOf(Fighter fighter, View view, Vector3 towardsLight)
    {
        Area part = Area.Nothing;
        foreach (int bone in Enumerable.Range(0, Rig.Count).Concat(fighter.Robot.LooseParts.Select(loose => loose.Bone)))
        {
            var (middle, half) = fighter.Robot.Box[bone];
            Vector3 place = Vector3.Transform(middle, fighter.World[bone]), shadow = place - towardsLight * (place.Y / towardsLight.Y);
            part = part.With(Around(place, half.Length())).With(Around(shadow, half.Length()));
        }
        return part;

        Area Around(Vector3 point, float radius)
        {
            Vector2 middle = view.OnScreen(point);
            float far = Vector3.Dot(point - view.Eye, view.Forward);
            return new Area(middle, middle).Wider(new Vector2(radius) / (2 * view.Reach * far));
        }
    }
}
