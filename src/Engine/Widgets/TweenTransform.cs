using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenTransform : Tween { public Node? From { get; set; } public Node? To { get; set; } protected override void Show(float f) { if (From != null && To != null) Node.World = Vector3.Lerp(From.World, To.World, f); } }
