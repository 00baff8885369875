using System.Numerics;

namespace Clankdown.Tools;

/// <summary>Something that a page shows.</summary>
/// <param name="Widget">A text or a picture; null: a control.</param>
/// <param name="Window">The part of the screen in which the lists around it show it.</param>
readonly record struct Drawn(Node Node, Widget? Widget, Area Window, bool Scrolls)
{
    const float Faint = 0.05f, Solid = 0.6f;

    /// <summary>Transparent sprites, which do not hide what is below them.</summary>
    static readonly HashSet<string> SeeThrough =
    [
        "", "glow", "lit", "won", "rays", "dusk", "frame", "ruled", "alarm", "beam", "rim", "ripple", "strike", "line", "slot", "slot-hot", "band",
        "focus", "focus-tile", "track", "bar", "plate", "task", "passive",
    ];

    /// <summary>Sprites of cards, which may overlap each other.</summary>
    static readonly HashSet<string> Cards = ["bronze", "silver", "gold", "support"];

    public bool IsCard => Widget is Sprite sprite && Cards.Contains(sprite.Name);

    /// <summary>Whether it is a card that can be pressed, or something on it.</summary>
    public bool IsOnCard => Node.Above<Button>()?.Node.Children.Any(part => part.Get<Sprite>() is { } sprite && Cards.Contains(sprite.Name)) == true;

    /// <summary>Whether it hides what is below it.</summary>
    public bool IsSolid =>
        Widget is Sprite { IsLight: false, Color.W: >= Solid } sprite && !SeeThrough.Contains(sprite.Name) && SpriteTable.Current.SizeOf(sprite.Name) == null;

    /// <summary>Its visible part.</summary>
    public Area Box => (Widget != null ? Area.Of(Node.Matrix, default, Widget.Size) : Node.Own<HitBox>().Shown).Within(Window);

    /// <summary>Everything on a page, the lowest first.</summary>
    public static IEnumerable<Drawn> On(Node page)
    {
        List<(int Panel, int Own, int Order, Drawn Drawn)> all = [];
        Walk(page, 0, new(-Screen.Size / 2, Screen.Size / 2), false);
        return all.OrderBy(drawn => (drawn.Panel, drawn.Own, drawn.Order)).Select(drawn => drawn.Drawn);

        void Walk(Node node, int depth, Area window, bool scrolls)
        {
            if (!node.On || Math.Abs(node.Scale.X) < Faint || Math.Abs(node.Scale.Y) < Faint)
                return;

            if (node.Get<Panel>() is { } panel)
            {
                if (panel.Color.W <= Faint)
                    return;
                depth = panel.Depth != 0 ? panel.Depth : depth;
                if (panel.Shown is { } shown)
                    (window, scrolls) = (window.Within(shown), true);
            }
            if (IsControl(node))
                all.Add((depth, node.Get<Sprite>()?.Depth ?? 0, all.Count, new(node, null, window, scrolls)));
            foreach (Widget? widget in new Widget?[] { node.Get<Sprite>(), node.Get<Label>() })
                if (widget is { Enabled: true, Color.W: > Faint })
                    all.Add((depth, widget.Depth, all.Count, new(node, widget, window, scrolls)));
            if (node.Get<Sprite>() is { Color.W: <= Faint })
                return;

            foreach (Node child in node.Children)
                Walk(child, depth, window, scrolls);
        }
    }

    static bool IsControl(Node node) => node.Get<HitBox>() is { Enabled: true, Size: { X: > 0, Y: > 0 } } && HitTest.IsControl(node);
}

/// <summary>Compares parts of a page. A difference of one unit is not visible.</summary>
static class AreaChecks
{
    public static bool Meets(this Area one, Area other) => one.Within(other).Size is { X: > 1, Y: > 1 };

    public static bool Covers(this Area one, Area other) => one.Wider(Vector2.One).Holds(other);
}
