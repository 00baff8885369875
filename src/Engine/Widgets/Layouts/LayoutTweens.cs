using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// UI animations in a layout, played each time their node appears: &lt;tween of="Scale" from="0.6" to="1" time="0.2" delay="0.1" ease="Back"/&gt;.
/// With wait="1" the node keeps its look until the delay is over. Below a toggle, when="on" plays it when the toggle is switched; with asked="1"
/// only code plays it, and until then the node keeps its look.
/// <code>
/// Scale      a number, or "x,y"
/// X, Y       like those of "at"
/// Position   "x,y" from the parent's middle, or World: in the scene; the code often sets both ends
/// Height     of a widget, which grows downwards
/// Rotation, Alpha, Color, Value (of a bar)
/// </code>
/// </summary>
static class LayoutTweens
{
    public static void Add(Node node, LayoutElement element)
    {
        Tween tween = Make(node, element);
        tween.Duration = element.Number("time", 0.3f);
        tween.Delay = element.Number("delay", 0);
        tween.Curve = Ease.Named(element.Text("ease", "Linear"));
        tween.Repeat = ComponentTable.Parse<Repeat>("repeat", element.Text("repeat", nameof(Repeat.Once)));
        tween.Times = element.Count("times", 0);
        tween.Enabled = false;
        if (element.Has("when") && node.Above<Toggle>() is { } toggle)
            toggle.AddLook(tween.Play);
        else if (!element.Has("asked"))
            node.GetOrAdd<Entrance>().Add(tween, element.Has("wait"));
    }

    static Tween Make(Node node, LayoutElement element)
    {
        string of = element.Text("of", "Scale");
        switch (of)
        {
            case "Scale":
                return Between(node.Add<TweenScale>(), new(element.Scale("from") ?? Vector2.Zero, 1), new(element.Scale("to") ?? Vector2.One, 1));
            case "X":
                float x = node.Get<LayoutBox>()?.At.X ?? 0;
                return Between(node.Add<Slide>(), new(From() - x, 0), new(To() - x, 0));
            case "Y":
                float y = node.Get<LayoutBox>()?.At.Y ?? 0;
                return Between(node.Add<Slide>(), new(0, From() - y), new(0, To() - y));
            case "Position" or "World":
                TweenPosition way = node.Add<TweenPosition>();
                way.World = of == "World";
                return Between(way, new(element.Pair("from") ?? default, 0), new(element.Pair("to") ?? default, 0));
            case "Height":
                return Between(node.Add<TweenHeight>(), From(), To());
            case "Rotation":
                return Between(node.Add<TweenRotation>(), From(), To());
            case "Alpha":
                if (node.Get<Widget>() == null)
                    node.Add<Panel>();
                return Between(node.Add<TweenAlpha>(), From(), To());
            case "Color":
                return Between(node.Add<TweenColor>(), element.Color("from") ?? Vector4.One, element.Color("to") ?? Vector4.One);
            case "Value":
                return Between(node.Add<TweenValue>(), From(), To());
            default:
                throw new FormatException($"of: \"{of}\" is none of Scale, X, Y, Position, World, Height, Rotation, Alpha, Color, Value");
        }

        float From() => element.Number("from", 0);

        float To() => element.Number("to", 1);
    }

    static Tween Between<T>(Tween<T> tween, T from, T to)
    {
        (tween.From, tween.To) = (from, to);
        return tween;
    }
}
