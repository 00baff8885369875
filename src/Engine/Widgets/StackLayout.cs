namespace Clankdown.Engine;

/// <summary>
/// Stack layout: puts its children side by side, or one under the other, whatever their sizes. A hidden one leaves no gap. One without
/// a size of its own is as long as everything in it at its current scale, so that rows can unfold.
/// </summary>
public sealed class StackLayout : Component
{
    int _seen;

    public float Gap { get; set; } = 12;

    public bool Down { get; set; }

    /// <summary>Alignment of the children: -1 at the start, 0 centred, 1 at the end.</summary>
    public int Align { get; set; }

    public void Arrange()
    {
        _seen = Look();
        LayoutBox? own = Node.Get<LayoutBox>();
        float room = own == null ? 0 : Down ? own.Size.Y : own.Size.X;
        Node[] shown = [.. Node.Children.Where(child => child.On)];
        float length = shown.Sum(Side) + Gap * Math.Max(0, shown.Length - 1);
        float at = Align < 0 ? -room / 2 : Align > 0 ? room / 2 - length : -length / 2;
        foreach (Node child in shown)
        {
            float side = Side(child), middle = at + Half(child);
            child.Position = Down ? child.Position with { Y = -middle } : child.Position with { X = middle };
            at += side + Gap;
        }
    }

    protected internal override void OnLateStep()
    {
        if (Look() != _seen)
            Arrange();
    }

    /// <summary>Distance from the start of a child to its own position: half of the first thing in it that has a size.</summary>
    float Half(Node child)
    {
        if (Own(child) is { } side)
            return side / 2;

        return child.Children.FirstOrDefault(below => below.On) is { } first ? Half(first) * Scale(child) : 0;
    }

    float Side(Node child) => Own(child) ?? child.Children.Where(below => below.On).Sum(Side) * Scale(child);

    float? Own(Node child)
    {
        if (child.Get<LayoutBox>() is not { } place || place.Size == default)
            return null;

        return Down ? place.Outside.Y : place.Outside.X;
    }

    float Scale(Node child) => Down ? child.Scale.Y : child.Scale.X;

    int Look()
    {
        HashCode look = new();
        foreach (Node child in Node.Children)
            look.Add(child.On ? Side(child) : -1);
        return look.ToHashCode();
    }
}
