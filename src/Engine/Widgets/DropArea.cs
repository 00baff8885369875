namespace Clankdown.Engine;

public sealed class DropArea : Component { public Node? Target { get; set; } }
