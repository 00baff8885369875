using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenScale() : Tween<Vector3>(Vector3.One)
{
    protected override void Show(float factor) => Node.Scale = Vector3.Lerp(From, To, factor);
}
