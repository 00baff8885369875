using System.Numerics;

namespace Clankdown.Game;

/// <summary>A floating text beside a robot, a number or a word, which follows it and fades. It uses real time, also in slow motion.</summary>
public sealed class floatingText : Component
{
    const string Template = "screens/parts/floating_text";
    const float ShortestSeconds = 0.5f;
    const float Rise = 0.45f;                           // metres
    const float UsualHeight = 1.9f;                     // of a robot for which these distances are meant
    const float TeamsWidth = 150;                       // of the screen's edges, where the benches are
    const float ButtonsHeight = 145;                    // of the lower edge, with half a line of text

    public Node? target;
    public Camera? worldCamera;
    public float duration = 1;

    /// <summary>A robot whose hips it follows as they are drawn, if they are.</summary>
    public Model? Body;

    /// <summary>Ends the text early.</summary>
    public Func<bool>? IsOver;

    readonly double _began = Clock.Real.Now;
    Vector3 _from, _to;             // its way, measured from the target

    /// <summary>All that are shown.</summary>
    public static List<floatingText> All => App.State<Data>().All;

    /// <summary>The letters; their size and colours come from it, too, and are set afterwards.</summary>
    public string Style { set => Label.Style = Theme.Current.Style(value); }

    public string Text { get => Label.Text; set => Label.Text = value; }
    public Vector4 Color { get => Label.Color; set => Label.Color = value; }
    public float FontSize { get => Label.FontSize; set => Label.FontSize = value; }

    Label Label => Node.Own<Label>();

    /// <summary>Makes a text in a colour that changes from top to bottom.</summary>
    public static floatingText Make(string writing, string style, int size, (Vector4 Top, Vector4 Bottom) colours)
    {
        floatingText text = Instantiate();
        text.Style = style;
        text.Text = writing;
        text.Color = Vector4.One;
        text.SetGradient(colours.Top, colours.Bottom);
        text.FontSize = size;
        return text;
    }

    public static floatingText Instantiate()
    {
        Node root = Content.MakePart(Template);
        root.Name = nameof(floatingText);
        return root.Children[0].Add<floatingText>();
    }

    public static void ClearAll()
    {
        foreach (floatingText text in All.ToArray())
            text.OnFinish();
    }

    /// <summary>Ends those of one style, at one target or at all.</summary>
    public static void End(string style, Node? target = null)
    {
        foreach (floatingText text in All.ToArray())
            if ((target == null || text.target == target) && text.Label.Style == Theme.Current.Style(style))
                text.OnFinish();
    }

    public void SetGradient(Vector4 top, Vector4 bottom) => Label.Gradient = (top, bottom);

    /// <summary>Rises beside a robot. It never reaches its head.</summary>
    /// <param name="part">What the text follows: the robot, or a part of its body.</param>
    /// <param name="from">Where it begins: metres backwards and up from there.</param>
    public void RiseBeside(AnimationController robot, Node part, Vector2 from, float seconds)
    {
        float scale = robot.Card.Info.BodyHeight / UsualHeight;
        Vector3 start = (robot.Node.Up * from.Y - robot.Node.Forward * from.X) * scale;
        Vector3 end = start + robot.Node.Up * Rise;
        FollowTarget(part, end, part.World + start, GameCamera.InScene?.Node.Get<Camera>(), seconds);
    }

    /// <summary>Follows something in the ring, from a start to a point beside it.</summary>
    public void FollowTarget(Node followed, Vector3 endOffset, Vector3 start, Camera? camera, float seconds)
    {
        (target, worldCamera) = (followed, camera);
        (_from, _to) = (start - followed.World, endOffset);
        Vector3 begin = AmongRobots(OnScreen(start));
        SetParam(begin.X, begin.Y, seconds);
    }

    /// <summary>Shows the text at a point of the screen.</summary>
    public void SetParam(float x, float y, float seconds)
    {
        duration = Math.Max(seconds, ShortestSeconds);
        Node.World = Vector3.Zero;
        Node.Position = new Vector3(x, y, 0);
        TweenAlpha fading = Node.Own<TweenAlpha>();
        fading.Duration = duration;
        fading.PlayForward();
    }

    public void OnFinish() => Node.Parent!.Destroy();

    protected override void OnCreate() => All.Add(this);

    protected override void OnDestroy() => All.Remove(this);

    protected override void OnLateStep()
    {
        float age = Clock.Real.Since(_began);
        if (target is { Alive: true })
        {
            Vector3 place = OnScreen(target.World + Vector3.Lerp(_from, _to, Math.Clamp(age / duration, 0, 1)));
            if (Body?.Hips is { } hips)
                place += new Vector3(hips, 0) - OnScreen(target.World);
            Node.Position = AmongRobots(place);
        }
        if (age > duration || IsOver?.Invoke() == true)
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
        public readonly List<floatingText> All = [];
    }
}
