using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenColor() : Tween<Vector4>(Vector4.One)
{
    protected override void Show(float factor)
    {
        if (Node.Get<Widget>() is { } widget)
            widget.Color = Vector4.Lerp(From, To, factor);
    }
}
