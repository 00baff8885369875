using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenColor : Tween { public Vector4 From { get; set; } public Vector4 To { get; set; } protected override void Show(float f) { if (Node.Get<Widget>() is { } w) w.Color = Vector4.Lerp(From, To, f); } }
