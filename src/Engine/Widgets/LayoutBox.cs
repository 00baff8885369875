using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// The position and size that the layout gives its node, relative to the parent and in units.
/// It is applied again whenever the window changes its shape. A node that code has moved keeps its offset, and one that code has resized its size.
/// </summary>
public sealed class LayoutBox : Component
{
    const float WideShape = 2, NotchWidth = 88;      // from this shape on, a notch may cover the window's left or right edge

    /// <summary>The window's size, as all places were last arranged for.</summary>
    sealed class Shape
    {
        public Vector2 Size;
    }

    /// <summary>The anchor: the parent's point from which it is measured, -1 left or bottom, 1 right or top.</summary>
    internal Vector2 From { get; set; }

    /// <summary>For the anchors of a screen: in very wide windows they are moved inward (safe area).</summary>
    internal bool AvoidsNotch { get; set; }

    internal Vector2 At { get; set; }

    /// <summary>The pivot: the widget's own point that is put there.</summary>
    internal Vector2 Pivot { get; set; }

    internal LayoutLength Width { get; set; } = LayoutLength.Whole;

    internal LayoutLength Height { get; set; } = LayoutLength.Whole;

    /// <summary>The maximum width; 0: none.</summary>
    internal float MaxWidth { get; set; }

    /// <summary>On screens narrower than this the widget is scaled down as a whole; 0: never.</summary>
    internal float FitWidth { get; set; }

    /// <summary>Its scale on screens that are wide enough.</summary>
    internal Vector3 FullScale { get; set; } = Vector3.One;

    public Vector2 Size { get; private set; }

    /// <summary>The offset that an animation gives it at the moment.</summary>
    Vector2 Shift { get; set; }

    /// <summary>Where the layout last put it.</summary>
    Vector2 Rest { get; set; }

    /// <summary>The widget's size as its parent sees it.</summary>
    internal Vector2 Outside => Size * new Vector2(MathF.Abs(Node.Scale.X), MathF.Abs(Node.Scale.Y));

    /// <summary>Arranges everything anew after the window has changed its shape.</summary>
    internal static void FollowWindow(Node top)
    {
        Shape last = App.State<Shape>();
        Vector2 size = Screen.Size;
        if (last.Size == size)
            return;

        last.Size = size;
        foreach (Node node in top.Children.ToArray())
            Arrange(node);
    }

    /// <summary>Arranges a node and everything below it by their layouts.</summary>
    internal static void Arrange(Node node) => Arrange(node, node.Parent?.Above<LayoutBox>()?.Size ?? Screen.Size);

    static void Arrange(Node node, Vector2 parent)
    {
        if (node.Get<LayoutBox>() is { } place)
        {
            place.Take(parent);
            parent = place.Size;
        }
        foreach (Node child in node.Children)
            Arrange(child, parent);
        node.Get<StackLayout>()?.Arrange();
    }

    internal void MoveAway(Vector2 shift)
    {
        Node.Position += new Vector3(shift - Shift, 0);
        Shift = shift;
    }

    void Take(Vector2 parent)
    {
        float fit = FitWidth > 0 ? MathF.Min(1, Screen.Size.X / FitWidth) : 1;
        Vector2 size = new(Width.Of(parent.X / fit), Height.Of(parent.Y / fit));        // still the same share of the parent once it is scaled by fit
        if (MaxWidth > 0)
            size.X = MathF.Min(size.X, MaxWidth);
        if (FitWidth > 0)
            Node.Scale = FullScale * fit;
        Resize(size);
        Node.Get<Slider>()?.Show();
        if (AvoidsNotch && Screen.Size.X > WideShape * Screen.Size.Y)
            parent.X -= 2 * NotchWidth;
        Vector2 rest = From * parent / 2 + At - Pivot * Outside / 2;
        Node.Position += new Vector3(rest - Rest, 0);
        Rest = rest;
    }

    /// <summary>Resizes the components that still have the node's old size. The others got their own from code.</summary>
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
