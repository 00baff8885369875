using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// UI animations in a layout, played each time their node appears: &lt;tween of="Scale" from="0.6" to="1" time="0.2" delay="0.1" ease="Back"/&gt;.
/// X and Y are relative, like "at". With wait="1" the node keeps its look until the delay is over. Below a toggle, when="on" plays it when the
/// toggle is switched; with asked="1" only code plays it.
/// </summary>
static class LayoutTweens
{
    public static void Add(Node node, LayoutElement element)
    {
        Tween tween = Make(node, element);
        tween.Duration = element.Number("time", 0.3f);
        tween.Delay = element.Number("delay", 0);
        tween.Curve = Ease.Named(element.Text("ease", "Out"));
        tween.Repeat = ComponentTable.Parse<Repeat>("repeat", element.Text("repeat", nameof(Repeat.Once)));
        tween.Times = element.Count("times", 0);
        tween.Enabled = false;
        if (element.Has("when") && node.Above<Toggle>() is { } toggle)
            toggle.AddLook(on => Follow(tween, on));
        else if (element.Has("asked"))
            tween.Reset();
        else
            node.GetOrAdd<Entrance>().Add(tween, element.Has("wait"));
    }

    static void Follow(Tween tween, bool on)
    {
        if (on)
            tween.PlayForward();
        else
            tween.PlayReverse();
    }

    static Tween Make(Node node, LayoutElement element)
    {
        string of = element.Text("of", "Scale");
        float from = of == "Color" ? 0 : element.Number("from", 0), to = of == "Color" ? 1 : element.Number("to", 1);
        Vector2 at = node.Get<Place>()?.At ?? default;
        switch (of)
        {
            case "Scale":
                return Between(node.Add<TweenScale>(), new(from), new(to));
            case "Facing":
                return Between(node.Add<TweenScale>(), new(from, 1, 1), new(to, 1, 1));
            case "X":
                return Between(node.Add<Slide>(), new(from - at.X, 0), new(to - at.X, 0));
            case "Y":
                return Between(node.Add<Slide>(), new(0, from - at.Y), new(0, to - at.Y));
            case "Rotation":
                return Between(node.Add<TweenRotation>(), from, to);
            case "Alpha":
                if (node.Get<Widget>() == null)
                    node.Add<Panel>();
                return Between(node.Add<TweenAlpha>(), from, to);
            case "Color":
                return Between(node.Add<TweenColor>(), element.Color("from") ?? Vector4.One, element.Color("to") ?? Vector4.One);
            case "Value":
                return Between(node.Add<TweenValue>(), from, to);
            default:
                throw new FormatException($"of: \"{of}\" is none of Scale, Facing, X, Y, Rotation, Alpha, Color, Value");
        }
    }

    static Tween Between<T>(Tween<T> tween, T from, T to)
    {
        (tween.From, tween.To) = (from, to);
        return tween;
    }
}
