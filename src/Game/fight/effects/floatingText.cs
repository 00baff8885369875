using System.Numerics;

namespace Clankdown.Game;

/// <summary>A floating text beside a robot, a number or a word, which follows it and fades. It uses real time, also in slow motion.</summary>
public sealed class floatingText : Component
{
    const string Template = "screens/parts/floating_text";
    const float ShortestSeconds = 0.5f;
    const float GraceAlone = 0.5f, GraceWithTarget = 0.1f;
    const float Rise = 160;
    const float TeamsWidth = 150;                       // of the screen's edges, where the benches are
    const float ButtonsHeight = 145;                    // of the lower edge, with half a line of text

    static readonly Vector2 MoreRise = new(10, 50);

    public int atIndex = -1;
    public Node? target;
    public Camera? worldCamera;
    public eFloatingWith animParam = eFloatingWith.Position;
    public float duration = 1;

    /// <summary>Where the text is going, in screen units.</summary>
    public Vector3 endPos;

    public double prevTime, startTime;

    /// <summary>A robot whose hips it follows as they are drawn, if they are.</summary>
    public Model? Body;

    /// <summary>Ends the text early.</summary>
    public Func<bool>? IsOver;

    Vector3 _from, _to;             // its way, measured from the target
    Label _label = null!;
    TweenPosition _position = null!;
    TweenAlpha _alpha = null!;
    TweenScale _scale = null!;

    /// <summary>All that exist, in the order of their creation; an ended one leaves its place empty. Null before the first.</summary>
    public static ref List<Node?>? floatingElements => ref App.State<Data>().Elements;

    /// <summary>The letters; their size and colours come from it, too, and are set afterwards.</summary>
    public string Style { set => _label.Style = Theme.Current.Style(value); }

    public string Text { get => _label.Text; set => _label.Text = value; }
    public Vector4 Color { get => _label.Color; set => _label.Color = value; }
    public float FontSize { get => _label.FontSize; set => _label.FontSize = value; }
    public Vector4 GradientColorTop { get => _label.Gradient?.Top ?? Vector4.One; set => SetGradient(value, GradientColorBottom); }
    public Vector4 GradientColorBottom { get => _label.Gradient?.Bottom ?? Vector4.One; set => SetGradient(GradientColorTop, value); }

    Tween[] Tweens => [_position, _alpha, _scale];

    /// <summary>Creates a text; null where nothing can be drawn.</summary>
    public static floatingText? Instantiate()
    {
        if (!Content.Has<Action<Node>>(Template) || Content.Make(Template) is not { Children: [var writing, ..] } root)
            return null;

        root.Name = nameof(floatingText);
        floatingText text = writing.GetOrAdd<floatingText>();
        List<Node?> all = floatingElements ??= [];
        text.atIndex = all.Count;
        all.Add(root);
        return text;
    }

    public static void ClearAll()
    {
        foreach (Node? root in floatingElements ?? [])
            if (root is { Alive: true })
                root.Destroy();
        floatingElements = null;
    }

    /// <summary>Ends those of one style, at one target or at all.</summary>
    public static void End(string style, Node? target = null)
    {
        foreach (Node? root in (Node?[])[.. floatingElements ?? []])
        {
            if (root is not { Alive: true, Children: [var writing, ..] } || writing.Get<floatingText>() is not { } text)
                continue;

            bool isThere = target == null || text.target == target;
            if (isThere && text._label.Style == Theme.Current.Style(style))
                text.OnFinish();
        }
    }

    public void SetGradient(Vector4 top, Vector4 bottom) => _label.Gradient = (top, bottom);

    /// <summary>Follows something in the ring, from a start to a point beside it.</summary>
    public void FollowTarget(Node? followed, Vector3 endOffset, Vector3 start, Camera? camera, float seconds, eFloatingWith flags)
    {
        target = followed;
        if (followed == null)
            return;

        worldCamera = camera;
        prevTime = Clock.Real.Now;
        _from = start - followed.World;
        _to = endOffset;
        endPos = OnScreen(followed.World + endOffset);
        Vector3 begin = AmongRobots(OnScreen(start));
        SetParam(begin.X, begin.Y, seconds, flags);
    }

    /// <summary>Shows the text at a point of the screen.</summary>
    public void SetParam(float x, float y, float seconds, eFloatingWith flags)
    {
        animParam = flags;
        duration = Math.Max(seconds, ShortestSeconds);
        Node.World = Vector3.Zero;
        Node.Position = new Vector3(x, y, 0);
        foreach (Tween tween in Tweens)
            tween.Duration = duration;
        if (!flags.HasFlag(eFloatingWith.Position))
            return;

        _position.From = Node.Position;
        _position.To = Node.Position + Vector3.UnitY * (Rise + float.Lerp(MoreRise.X, MoreRise.Y, App.Current.Random.Unit()));
    }

    public void Animate()
    {
        startTime = Clock.Real.Now;
        if (animParam.HasFlag(eFloatingWith.Position))
            _position.PlayForward();
        if (animParam.HasFlag(eFloatingWith.Alpha))
            _alpha.PlayForward();
        if (animParam.HasFlag(eFloatingWith.Scale))
            _scale.PlayForward();
    }

    /// <summary>Ends the text: called by the tween or by the timer, whichever comes first.</summary>
    public void OnFinish()
    {
        if (floatingElements is { } all && atIndex >= 0 && atIndex < all.Count)
        {
            all[atIndex] = null;
            atIndex = -1;
        }
        if (Node is { Alive: true, Parent: { } root })
            root.Destroy();
    }

    protected override void OnCreate()
    {
        _label = Node.GetOrAdd<Label>();
        _position = Node.Own<TweenPosition>();
        _alpha = Node.Own<TweenAlpha>();
        _scale = Node.Own<TweenScale>();
        foreach (Tween tween in Tweens)
        {
            tween.Finished = OnFinish;
            tween.Enabled = false;
        }
    }

    protected override void OnLateStep()
    {
        if (target is { Alive: true })
        {
            endPos = OnScreen(target.World + _to);
            Vector3 way = Vector3.Lerp(_from, _to, Math.Clamp(Clock.Real.Since(prevTime) / duration, 0, 1));
            Vector3 place = OnScreen(target.World + way);
            if (Body?.Hips is { } hips)
                place += new Vector3(hips, 0) - OnScreen(target.World);
            Node.Position = AmongRobots(place);
        }
        float grace = target == null ? GraceAlone : GraceWithTarget;
        if (IsOver?.Invoke() == true || Clock.Real.Since(startTime) > duration + grace)
            OnFinish();
    }

    /// <summary>Keeps the text away from the teams at the sides and the buttons below.</summary>
    static Vector3 AmongRobots(Vector3 place)
    {
        float side = Screen.Size.X / 2 - TeamsWidth;
        return place with { X = Math.Clamp(place.X, -side, side), Y = Math.Max(place.Y, ButtonsHeight - Screen.Size.Y / 2) };
    }

    Vector3 OnScreen(Vector3 world) => (worldCamera?.ToScreen(world) ?? Vector3.Zero) with { Z = 0 };

    sealed class Data
    {
        public List<Node?>? Elements;
    }

    /// <summary>What changes while a text floats.</summary>
    [Flags]
    public enum eFloatingWith
    {
        None = 0,
        Position = 1,
        Alpha = 2,
        Scale = 4,
        All = 7,
    }
}
