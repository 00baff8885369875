using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenPosition : Tween { public System.Numerics.Vector3 From { get; set; } public System.Numerics.Vector3 To { get; set; } public bool World { get; set; } protected override void Show(float f) { Vector3 v = Vector3.Lerp(From, To, f); if (World) Node.World = v; else Node.Position = v; } }
