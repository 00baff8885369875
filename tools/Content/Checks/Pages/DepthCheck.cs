namespace Clankdown.Tools;

/// <summary>Finds widgets behind the panel in which they stand, which hides them. What fills the window may be there: it darkens everything below.</summary>
static class DepthCheck
{
    public static IEnumerable<string> Find(Node page)
    {
        foreach (Panel panel in page.All<Panel>(off: true))
            if (panel.Depth != 0 && Around(panel.Node) is { } around && around.Depth > panel.Depth && panel.Node.Get<Place>()?.Size.X < Screen.Size.X)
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
