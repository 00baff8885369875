using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenRotation : Tween { public Quaternion From { get; set; } public Quaternion To { get; set; } protected override void Show(float f) => Node.Rotation = Quaternion.Slerp(From, To, f); }
