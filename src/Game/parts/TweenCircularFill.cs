namespace Clankdown.Game;

/// <summary>Fills or empties the sprite on its node like a clock, for a cooldown.</summary>
public sealed class TweenCircularFill : Tween
{
    Sprite? _sprite;

    public float from { get; set; } = 1;
    public float to { get; set; } = 1;

    public float value
    {
        get => Sprite?.Fill ?? 0;
        set
        {
            if (Sprite is { } sprite)
                sprite.Fill = value;
        }
    }

    Sprite? Sprite => _sprite ??= Node.Get<Sprite>();

    protected override void Show(float factor) => value = from + Math.Clamp(factor, 0, 1) * (to - from);
}
