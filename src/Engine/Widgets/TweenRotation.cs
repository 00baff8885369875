using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenRotation : Tween
{
    public Quaternion From { get; set; } = Quaternion.Identity;

    public Quaternion To { get; set; } = Quaternion.Identity;

    protected override void Show(float factor) => Node.Rotation = Quaternion.Slerp(From, To, factor);
}
