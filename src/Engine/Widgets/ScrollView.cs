using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A scroll view: moves its node inside the fixed window of its panel. This is no virtualised list: all items are there all the time.</summary>
public sealed class ScrollView : Component
{
    const float Near = 0.5f, Slowing = 0.93f, Slowest = 0.2f, Beyond = 0.4f, BackStrength = 12;
    const float Glimpse = 24;                              // of the next item, when the keys move the view

    Vector3 _home, _taken;
    Vector3? _goal;
    float _strength;
    Vector2 _speed;
    bool _held, _known;

    public bool Vertical { get; set; }

    /// <summary>How far it is scrolled.</summary>
    public Vector3 Moved => _known ? Node.Position - _home : default;

    /// <summary>For vertical lists: where the visible part begins and how long it is, as shares of the whole.</summary>
    internal (float First, float Share) Seen
    {
        get
        {
            if (Node.Get<Panel>() is not { Window: { } window })
                return (0, 1);

            (Vector2 before, Vector2 after) = Hidden();
            float whole = before.Y + window.Size.Y + after.Y;
            return (Math.Clamp((Moved.Y + before.Y) / whole, 0, 1), window.Size.Y / whole);
        }
    }

    protected internal override void OnCreate() => (_home, _known) = (Node.Position, true);

    /// <summary>Scrolls back to the beginning, also if the content is centred and longer than its window.</summary>
    public void ResetPosition()
    {
        _goal = null;
        _speed = default;
        Node.Position = _home;
        Vector2 before = Hidden().Before;
        Vector3 toBeginning = Vertical ? new(0, -before.Y, 0) : new(before.X, 0, 0);
        Node.Position += toBeginning;
    }

    /// <summary>Scrolls there like a spring: fast at first, then slower and slower.</summary>
    public void SpringTo(Vector3 place, float strength = 8)
    {
        _goal = place;
        _strength = strength;
        _speed = default;
    }

    internal void Take()
    {
        _held = true;
        _goal = null;
        _speed = default;
        _taken = Node.Position;
    }

    internal void Drag(Vector2 way)
    {
        way = Along(way);
        Vector2 off = Excess();
        _speed = way;
        Node.Position += new Vector3(off == default ? way : way * Beyond, 0);
    }

    internal void LetGo() => _held = false;

    /// <summary>Cancels the drag and scrolls back.</summary>
    internal void GoBack()
    {
        LetGo();
        SpringTo(_taken, BackStrength);
    }

    /// <summary>Scrolls by the wheel: notches in quick succession add up.</summary>
    internal void Scroll(Vector2 way) => SpringBy(_goal ?? Node.Position, way);

    /// <summary>Scrolls just far enough to show a node and a piece of the next one.</summary>
    internal void Reveal(Node node)
    {
        if (Node.Get<Panel>()?.Shown is not { } window || node.Get<HitBox>() is not { } box)
            return;

        Area wanted = box.Shown.Wider(new(Glimpse));
        Vector2 way = Along(Vector2.Max(window.Low - wanted.Low, default) + Vector2.Min(window.High - wanted.High, default));
        if (way != default)
            SpringBy(Node.Position, way);
    }

    /// <summary>Scrolls by this much, but not beyond the content.</summary>
    void SpringBy(Vector3 from, Vector2 way)
    {
        Vector3 now = Node.Position;
        Node.Position = from + new Vector3(Along(way), 0);
        Vector3 goal = Node.Position - new Vector3(Excess(), 0);
        Node.Position = now;
        SpringTo(goal, BackStrength);
    }

    protected internal override void OnStep()
    {
        if (_held)
            return;

        if (_goal is { } goal)
            Spring(goal);
        else if (_speed != default || Excess() != default)
            Coast();
    }

    void Spring(Vector3 goal)
    {
        Node.Position = Vector3.Lerp(Node.Position, goal, 1 - MathF.Exp(-_strength * Clock.Real.Step));
        if (Vector3.Distance(Node.Position, goal) > Near)
            return;

        Node.Position = goal;
        _goal = null;
    }

    /// <summary>Kinetic scrolling, or inertia: goes on after the finger has let go, slower and slower.</summary>
    void Coast()
    {
        Node.Position += new Vector3(_speed, 0);
        _speed = _speed.Length() < Slowest ? default : _speed * Slowing;
        Vector2 off = Excess();
        if (off != default)
            SpringTo(Node.Position - new Vector3(off, 0), BackStrength);
    }

    Vector2 Along(Vector2 way) => Vertical ? way with { X = 0 } : way with { Y = 0 };

    /// <summary>How far the content has left the edge of its window. Content shorter than the window stays where it began.</summary>
    Vector2 Excess()
    {
        Vector2 moved = new(Moved.X, Moved.Y);
        (Vector2 before, Vector2 after) = Hidden();
        return Vertical
            ? new(0, moved.Y - Math.Clamp(moved.Y, -before.Y, after.Y))
            : new(moved.X - Math.Clamp(moved.X, -after.X, before.X), 0);
    }

    /// <summary>
    /// How much of the content was outside of the window at the start: left and top, right and bottom.
    /// The last item can be scrolled in as far as the first one is.
    /// </summary>
    (Vector2 Before, Vector2 After) Hidden()
    {
        if (Node.Get<Panel>() is not { Window: { } window })
            return default;

        (Vector2 low, Vector2 high) = Content();
        Vector2 below = window.Center - window.Size / 2 - low, above = high - window.Center - window.Size / 2;
        Vector2 before = Vector2.Max(new(below.X, above.Y), default);
        Vector2 after = new(After(below.X, above.X), After(above.Y, below.Y));
        return (before, after);

        static float After(float before, float after) => after <= 0 ? 0 : after + MathF.Max(0, -before);
    }

    /// <summary>The bounding box of everything below, in the node's own units.</summary>
    Area Content()
    {
        Area all = Area.Nothing;
        foreach (Node child in Node.Children)
            if (child.On)
                Add(child, new(child.Position.X, child.Position.Y), ref all);
        return all;
    }

    static void Add(Node node, Vector2 at, ref Area all)
    {
        if (node.Get<Grid>() == null && node.Get<StackLayout>() == null)
        {
            Vector2 half = (node.Get<LayoutBox>()?.Outside ?? default) / 2;
            all = all.With(at - half).With(at + half);
            return;
        }
        foreach (Node child in node.Children)
            if (child.On)
                Add(child, at + new Vector2(child.Position.X, child.Position.Y), ref all);
    }
}
