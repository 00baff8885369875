namespace Clankdown.Engine;

public sealed class Button : Component
{
    public int Index { get; set; }
    public Action<Node>? Pressed { get; set; }
}
