using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// Where the layout puts its node and how large that is: in shares of the parent and in units.
/// It holds again whenever the window takes another shape; what code moved or resized meanwhile keeps its difference.
/// </summary>
public sealed class Place : Component
{
    /// <summary>The window, as all places know it.</summary>
    sealed class Shape
    {
        public Vector2 Size;
    }

    /// <summary>The parent's point that it is counted from: -1 left or below, 1 right or above.</summary>
    internal Vector2 From { get; set; }

    internal Vector2 At { get; set; }

    /// <summary>The widget's own point that stands at its place.</summary>
    internal Vector2 Pivot { get; set; }

    internal Extent Width { get; set; } = Extent.Whole;

    internal Extent Height { get; set; } = Extent.Whole;

    /// <summary>The greatest width; 0: any.</summary>
    internal float Most { get; set; }

    /// <summary>On screens narrower than this the widget shrinks as a whole; 0: never.</summary>
    internal float Fit { get; set; }

    /// <summary>How much smaller or larger than written all in it is drawn.</summary>
    internal float Ratio { get; set; } = 1;

    public Vector2 Size { get; private set; }

    /// <summary>How far a movement has it away from its place.</summary>
    Vector2 Shift { get; set; }

    /// <summary>Where the layout wanted it last.</summary>
    Vector2 Rest { get; set; }

    /// <summary>The widget's size as its parent sees it.</summary>
    internal Vector2 Outside => Size * new Vector2(MathF.Abs(Node.Scale.X), MathF.Abs(Node.Scale.Y));

    /// <summary>Places everything anew after the window's shape has changed.</summary>
    internal static void FollowWindow(Node top)
    {
        Shape last = Stage.State<Shape>();
        Vector2 size = Screen.Size;
        if (last.Size == size)
            return;

        last.Size = size;
        foreach (Node node in top.Children.ToArray())
            Arrange(node);
    }

    /// <summary>Puts a node and all below it where their layouts want them.</summary>
    internal static void Arrange(Node node) => Arrange(node, node.Parent?.Above<Place>()?.Size ?? Screen.Size);

    static void Arrange(Node node, Vector2 parent)
    {
        if (node.Get<Place>() is { } place)
        {
            place.Take(parent);
            parent = place.Size;
        }
        foreach (Node child in node.Children)
            Arrange(child, parent);
        node.Get<Lineup>()?.Arrange();
    }

    internal void MoveAway(Vector2 shift)
    {
        Node.Position += new Vector3(shift - Shift, 0);
        Shift = shift;
    }

    void Take(Vector2 parent)
    {
        float fit = Fit > 0 ? MathF.Min(1, Screen.Size.X / Fit) : 1;
        Vector2 size = new(Width.Of(parent.X / fit), Height.Of(parent.Y / fit));        // a share of the parent is that also when all in it shrinks
        if (Most > 0)
            size.X = MathF.Min(size.X, Most);
        if (Fit > 0 || Ratio != 1)
            Node.Scale = new Vector3(Ratio * fit);
        Resize(size);
        Node.Get<Slider>()?.Show();
        Vector2 rest = Node.Get<Anchor>() is { } anchor ? anchor.Side * Screen.Size / 2 + anchor.Offset : From * parent / 2 + At - Pivot * Outside / 2;
        Node.Position += new Vector3(rest - Rest, 0);
        Rest = rest;
    }

    /// <summary>What has this node's size goes along; what code has given another keeps it.</summary>
    void Resize(Vector2 size)
    {
        foreach (Component component in Node.Components)
        {
            if (component is Widget widget && widget.Size == Size)
                widget.Size = size;
            if (component is Panel { Window: { } window } panel && window.Size == Size)
                panel.Window = (window.Center, size);
            if (component is HitBox box && box.Size == Size)
                box.Size = size;
        }
        Size = size;
    }
}
