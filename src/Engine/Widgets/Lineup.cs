using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Puts the nodes below side by side, or one under the other, whatever their sizes. A hidden one leaves no hole.</summary>
public sealed class Lineup : Component
{
    int _seen;

    public float Gap { get; set; } = 12;

    /// <summary>Before the first and behind the last.</summary>
    public float Margin { get; set; }

    public bool Down { get; set; }

    /// <summary>Where they gather: -1 at the start, 0 in the middle, 1 at the end.</summary>
    public int Align { get; set; }

    /// <summary>How long they are together.</summary>
    public float Length { get; private set; }

    public void Arrange()
    {
        _seen = Look();
        Place? own = Node.Get<Place>();
        float room = own == null ? 0 : Down ? own.Size.Y : own.Size.X;
        Node[] shown = [.. Node.Children.Where(child => child.On)];
        Length = shown.Sum(Side) + Gap * Math.Max(0, shown.Length - 1) + Margin * 2;
        float at = Align < 0 ? -room / 2 : Align > 0 ? room / 2 - Length : -Length / 2;
        at += Margin;
        foreach (Node child in shown)
        {
            float side = Side(child), middle = at + side / 2;
            child.Position = Down ? child.Position with { Y = -middle } : child.Position with { X = middle };
            at += side + Gap;
        }
    }

    protected internal override void OnLateStep()
    {
        if (Look() != _seen)
            Arrange();
    }

    float Side(Node child)
    {
        Vector2 size = child.Get<Place>()?.Outside ?? default;
        return Down ? size.Y : size.X;
    }

    int Look()
    {
        HashCode look = new();
        foreach (Node child in Node.Children)
        {
            look.Add(child.On);
            look.Add(child.Get<Place>()?.Size);
        }
        return look.ToHashCode();
    }
}
