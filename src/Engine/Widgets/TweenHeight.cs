using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Lets its widget grow downwards.</summary>
public sealed class TweenHeight() : Tween<float>(100)
{
    protected override void Show(float factor)
    {
        if (Node.Get<Widget>() is not { } widget)
            return;

        float height = From + (To - From) * factor;
        Node.Position += new Vector3(0, (widget.Size.Y - height) / 2, 0);
        widget.Size = widget.Size with { Y = height };
    }
}
