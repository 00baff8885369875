namespace Clankdown.Engine;

public sealed class TweenAlpha : Tween
{
    public float From { get; set; } = 1;

    public float To { get; set; } = 1;

    protected override void Show(float factor) => Node.Fade(From + (To - From) * factor);
}
