using System.Numerics;

namespace Clankdown.Tools;

/// <summary>Looks at a page as it is drawn: texts must fit their places, stay on the screen, and neither meet nor be half covered.</summary>
sealed class TextPlaces
{
    const float Faint = 0.05f, Solid = 0.6f;

    /// <summary>Looks that let what lies below shine through.</summary>
    static readonly HashSet<string> SeeThrough =
    [
        "", "glow", "lit", "won", "rays", "dusk", "frame", "ruled", "alarm", "beam", "rim", "ripple", "strike", "line", "slot", "slot-hot", "band",
        "focus", "focus-tile", "track", "bar", "plate", "task", "passive",
    ];

    /// <summary>Cards lie over cards, and that is how it should look.</summary>
    static readonly HashSet<string> Cards = ["bronze", "silver", "gold", "support"];

    readonly List<(int Panel, int Own, int Order, Widget Widget, Box Window, bool Scrolls)> _drawn = [];
    readonly List<string> _mistakes = [];
    readonly Box _screen = new(-Screen.Size / 2, Screen.Size / 2);

    public static IReadOnlyList<string> Find(Node page)
    {
        TextPlaces places = new();
        places.Walk(page, 0, places._screen, false);
        places.Judge();
        return places._mistakes;
    }

    void Walk(Node node, int depth, Box window, bool scrolls)
    {
        if (!node.On || Math.Abs(node.Scale.X) < Faint || Math.Abs(node.Scale.Y) < Faint)
            return;
        if (node.Get<Panel>() is { } panel)
        {
            if (panel.Color.W <= Faint)
                return;
            depth = panel.Depth != 0 ? panel.Depth : depth;
            if (panel.Shown is { } shown)
                (window, scrolls) = (window.Cut(new(shown.Low, shown.High)), true);
        }
        foreach (Widget? widget in new Widget?[] { node.Get<Sprite>(), node.Get<Label>() })
            if (widget is { Enabled: true, Color.W: > Faint })
                _drawn.Add((depth, widget.Depth, _drawn.Count, widget, window, scrolls));
        if (node.Get<Sprite>() is { Color.W: <= Faint })
            return;
        foreach (Node child in node.Children)
            Walk(child, depth, window, scrolls);
    }

    void Judge()
    {
        List<ShownText> seen = [];
        foreach (var (_, _, _, widget, window, scrolls) in _drawn.OrderBy(drawn => (drawn.Panel, drawn.Own, drawn.Order)))
            if (widget is Sprite sprite)
                Cover(seen, sprite, window);
            else if (widget is Label { Text: not "" } label)
                seen.Add(ShownText.Of(label, window, scrolls));
        for (int i = 0; i < seen.Count; i++)
        {
            ShownText text = seen[i];
            if (text.Box.IsEmpty)
                continue;
            if (!text.Fits)
                _mistakes.Add(text.Says("has no room"));
            if (!text.Scrolls && !_screen.Holds(text.Box) && _screen.Meets(text.Box))
                _mistakes.Add(text.Says("leaves the screen"));
            foreach (ShownText other in seen.Skip(i + 1))
                if (text.Box.Meets(other.Box))
                    _mistakes.Add(text.Says($"meets \"{other.Short}\""));
        }
    }

    /// <summary>A solid sprite hides what lies below it; half a text is a mistake, unless a list just passes below.</summary>
    void Cover(List<ShownText> seen, Sprite sprite, Box window)
    {
        if (sprite.IsLight || sprite.Color.W < Solid || SeeThrough.Contains(sprite.Name) || SpriteTable.Current.SizeOf(sprite.Name) != null)
            return;
        (Vector2 low, Vector2 high) = Flat.Bounds(sprite.Node.Matrix, default, sprite.Size);
        Box box = new Box(low, high).Cut(window);
        if (box.IsEmpty)
            return;
        for (int i = seen.Count - 1; i >= 0; i--)
            if (box.Holds(seen[i].Box) || (seen[i].Scrolls || Cards.Contains(sprite.Name)) && box.Meets(seen[i].Box))
                seen.RemoveAt(i);
            else if (box.Meets(seen[i].Box))
                _mistakes.Add(seen[i].Says($"is partly covered by {ShownText.Path(sprite.Node)}"));
    }
}
