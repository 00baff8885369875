using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenHeight() : Tween<float>(100)
{
    /// <summary>Grows downwards.</summary>
    public bool KeepsTop { get; set; }

    protected override void Show(float factor)
    {
        if (Node.Get<Widget>() is not { } widget)
            return;

        float height = From + (To - From) * factor;
        if (KeepsTop)
            Node.Position += new Vector3(0, (widget.Size.Y - height) / 2, 0);
        widget.Size = widget.Size with { Y = height };
    }
}
