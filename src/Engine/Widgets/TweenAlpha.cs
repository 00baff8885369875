namespace Clankdown.Engine;

public sealed class TweenAlpha : Tween
{
    public float From { get; set; } = 1;

    public float To { get; set; } = 1;

    protected override void Show(float factor)
    {
        if (Node.Get<Widget>() is { } widget)
            widget.Color = widget.Color with { W = From + (To - From) * factor };
    }
}
