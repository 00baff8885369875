using System.Numerics;

namespace Clankdown.Tools;

/// <summary>Finds texts that do not fit, leave the screen, overlap, or are partly covered.</summary>
sealed class TextPlaces
{
    const float Margin = 14;                               // between a text and the left or right edge of the window

    readonly List<string> _mistakes = [];
    readonly Area _screen = new(-Screen.Size / 2, Screen.Size / 2),
        _page = new(new Vector2(Margin, 0) - Screen.Size / 2, Screen.Size / 2 - new Vector2(Margin, 0));

    public static IReadOnlyList<string> Find(Node page)
    {
        TextPlaces places = new();
        places.Judge(page);
        return places._mistakes;
    }

    void Judge(Node page)
    {
        List<ShownText> seen = [];
        foreach (Drawn drawn in Drawn.On(page))
            if (drawn.IsSolid)
                Cover(seen, drawn);
            else if (drawn.Widget is Label { Text: not "" } label)
                seen.Add(ShownText.Of(label, drawn.Window, drawn.Scrolls));
        for (int i = 0; i < seen.Count; i++)
        {
            ShownText text = seen[i];
            if (text.Box.Surface == 0)
                continue;
            if (!text.Fits)
                _mistakes.Add(text.Says("does not fit"));
            if (!text.Scrolls && !_screen.Covers(text.Box) && _screen.Meets(text.Box))
                _mistakes.Add(text.Says("leaves the screen"));
            else if (!text.Scrolls && !_page.Covers(text.Box) && _page.Meets(text.Box))
                _mistakes.Add(text.Says("touches the window's edge"));
            foreach (ShownText other in seen.Skip(i + 1))
                if (text.Box.Meets(other.Box))
                    _mistakes.Add(text.Says($"overlaps \"{other.Short}\""));
        }
    }

    /// <summary>Removes the texts that a solid sprite hides. One that is only partly covered is a mistake, unless it scrolls.</summary>
    void Cover(List<ShownText> seen, Drawn sprite)
    {
        Area box = sprite.Box;
        if (box.Surface == 0)
            return;

        for (int i = seen.Count - 1; i >= 0; i--)
            if (box.Covers(seen[i].Box) || (seen[i].Scrolls || sprite.IsCard) && box.Meets(seen[i].Box))
                seen.RemoveAt(i);
            else if (box.Meets(seen[i].Box))
                _mistakes.Add(seen[i].Says($"is partly covered by {ShownText.Path(sprite.Node)}"));
    }
}
