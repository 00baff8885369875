namespace Clankdown.Tools;

/// <summary>Finds controls that players cannot see whole, or that do nothing.</summary>
public static class ControlCheck
{
    /// <summary>Buttons that do nothing. Cards may be buttons without an action.</summary>
    public static IEnumerable<string> FindDead(Node top) => top.All<Button>()
        .Where(button => button is { Enabled: true, Pressed: null } && button.Node.Get<Toggle>() == null
            && button.Node.Search("card") == null && !Handlers.HasPress(button.Node))
        .Select(button => $"{ShownText.Path(button.Node)}: pressing this button does nothing");

    /// <summary>Controls that are cut off by the window's edge. Scrolling lists may be, and the large button around a page that closes it.</summary>
    public static IEnumerable<string> FindCut(Node page)
    {
        Area screen = new(-Screen.Size / 2, Screen.Size / 2);
        return page.All<HitBox>()
            .Where(box => (box.Node.Get<Button>() != null || box.Node.Get<Toggle>() != null || box.Node.Get<Slider>() != null)
                && box.Node.Above<ScrollView>() == null)
            .Where(box => IsCut(box.Shown))
            .Select(box => $"{ShownText.Path(box.Node)}: the window's edge cuts through it");

        bool IsCut(Area shown) => shown.High.Y - shown.Low.Y < Screen.Height && screen.Meets(shown) && !screen.Covers(shown);
    }

    /// <summary>Panels that are hidden behind the panel around them. Those that fill the window may be there, to darken everything below.</summary>
    public static IEnumerable<string> FindHidden(Node page)
    {
        foreach (Panel panel in page.All<Panel>(off: true))
            if (panel.Depth != 0 && Around(panel.Node) is { } around && around.Depth > panel.Depth && panel.Node.Get<LayoutBox>()?.Size.X < Screen.Size.X)
                yield return $"{ShownText.Path(panel.Node)}: depth {panel.Depth} hides it behind {around.Node.Name}, which has {around.Depth}";
    }

    static Panel? Around(Node node)
    {
        for (Node? above = node.Parent; above != null; above = above.Parent)
            if (above.Get<Panel>() is { Depth: not 0 } panel)
                return panel;
        return null;
    }
}
