namespace Clankdown.Compatibility;

/// <summary>Enables all anchors below its node, so that their parts follow the window's edges again.</summary>
public sealed class FtueAnchorReset : Component
{
    public void ResetAnchors()
    {
        foreach (LayoutBox anchor in Node.All<LayoutBox>(off: true))
            anchor.Enabled = true;
    }
}
