namespace Clankdown.Engine;

public sealed class TweenAlpha : Tween { public float From { get; set; } = 1; public float To { get; set; } = 1; protected override void Show(float f) { if (Node.Get<Widget>() is { } w) w.Color = w.Color with { W = From + (To - From) * f }; } }
