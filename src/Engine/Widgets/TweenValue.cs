namespace Clankdown.Engine;

/// <summary>Animates a progress bar from one value to another.</summary>
public sealed class TweenValue() : Tween<float>(0)
{
    protected override void Show(float factor)
    {
        if (Node.Get<Slider>() is { } slider)
            slider.Value = From + (To - From) * factor;
        else if (Node.Get<Sprite>() is { } sprite)
            sprite.Fill = From + (To - From) * factor;
    }
}
