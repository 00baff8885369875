using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenScale : Tween
{
    public Vector3 From { get; set; } = Vector3.One;

    public Vector3 To { get; set; } = Vector3.One;

    protected override void Show(float factor) => Node.Scale = Vector3.Lerp(From, To, factor);
}
