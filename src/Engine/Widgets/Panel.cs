using System.Numerics;

namespace Clankdown.Engine;

public sealed class Panel : Widget
{
    public (Vector2 Center, Vector2 Size)? Window { get; set; }
}
