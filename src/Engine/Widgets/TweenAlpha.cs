namespace Clankdown.Engine;

public sealed class TweenAlpha() : Tween<float>(1)
{
    protected override void Show(float factor) => Node.Fade(From + (To - From) * factor);
}
