namespace Clankdown.Tools;

/// <summary>Finds panels that are hidden behind the panel around them. Those that fill the window may be there, to darken everything below.</summary>
static class DepthCheck
{
    public static IEnumerable<string> Find(Node page)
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
