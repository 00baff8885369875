using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Anchors its node to a point of the screen, whatever the window's shape (responsive layout): -1 is left or bottom, 1 right or top.</summary>
public sealed class Anchor : Component
{
    public Vector2 Side { get; set; }

    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            LayoutBox.Arrange(Node);
        }
    }
}
