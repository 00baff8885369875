namespace Clankdown.Compatibility;

/// <summary>Switches some nodes on and others off, at once.</summary>
public sealed class ToggleObjects : Component
{
    public List<Node> activate = [], deactivate = [];

    public void Toggle()
    {
        activate.ForEach(static node => node.On = true);
        deactivate.ForEach(static node => node.On = false);
    }
}
