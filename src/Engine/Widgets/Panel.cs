using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Holds widgets that lie together at one depth of the screen, and may cut them off at a window.</summary>
public sealed class Panel : Widget
{
    public (Vector2 Center, Vector2 Size)? Window { get; set; }
}
