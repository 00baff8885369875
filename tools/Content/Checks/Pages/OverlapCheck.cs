namespace Clankdown.Tools;

/// <summary>
/// Finds controls that overlap, and texts that cross the edge of a control or background that they do not belong to.
/// Allowed are a small button on a large card, overlapping cards, and anything hidden below a pop-up.
/// </summary>
static class OverlapCheck
{
    const float MostOfCard = 0.5f;

    public static IEnumerable<string> Find(Node page)
    {
        List<(Drawn Drawn, Area Box)> seen = [];
        foreach (Drawn drawn in Drawn.On(page).Where(drawn => drawn.Widget is null or Label { Text: not "" } || drawn.IsSolid))
        {
            Area box = drawn.Widget is Label label ? ShownText.Of(label, drawn.Window, scrolls: true).Box : drawn.Box;
            if (box.Surface == 0)
                continue;
            bool isButton = drawn.Node.Get<Button>() != null && !Fills(box);         // a button that hides another one is a mistake
            if (drawn.IsSolid)
                seen.RemoveAll(below => box.Covers(below.Box) && !drawn.Node.IsIn(below.Drawn.Node) && !(isButton && below.Drawn.Widget == null));
            seen.Add((drawn, box));
        }
        for (int i = 0; i < seen.Count; i++)
            if (seen[i].Drawn.Widget is not Sprite && !Fills(seen[i].Box) && Crossed(seen, i) is { } below)
                yield return $"{Name(seen[i].Drawn)} lies over the edge of {Name(below)}";
    }

    /// <summary>The uppermost thing whose edge this one crosses, down to a background that holds all of it.</summary>
    static Drawn? Crossed(List<(Drawn Drawn, Area Box)> seen, int at)
    {
        (Drawn drawn, Area box) = seen[at];
        for (int i = at - 1; i >= 0; i--)
        {
            (Drawn below, Area place) = seen[i];
            if (below.IsSolid && place.Covers(box))
                return null;
            if (box.Meets(place) && !Fills(place) && !IsFine(drawn, box, below, place))
                return below;
        }
        return null;
    }

    static bool Fills(Area box) => box.High.Y - box.Low.Y >= Screen.Height;

    static bool IsFine(Drawn above, Area a, Drawn below, Area b)
    {
        if (above.Node.IsIn(below.Node) || below.Node.IsIn(above.Node) || above.IsOnCard && below.IsOnCard
            || (above.Widget == null ? below.Widget is Sprite : below.Widget is Label))
            return true;
        if (above.Widget == null && below.Widget == null)
            return b.Covers(a) && a.Surface < b.Surface * MostOfCard || a.Covers(b) && b.Surface < a.Surface * MostOfCard;

        return a.Covers(b) || b.Covers(a);
    }

    static string Name(Drawn drawn) =>
        drawn.Widget is Label label ? $"\"{ShownText.Of(label, drawn.Window, scrolls: true).Short}\" ({ShownText.Path(drawn.Node)})" : ShownText.Path(drawn.Node);
}
