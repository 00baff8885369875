using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A value between 0 and 1 that the player draws, or a progress bar that only shows it.</summary>
public sealed class Slider : Component
{
    const float Little = 0.3f;

    float _value;
    Vector4 _full;

    public Action<float>? Changed { get; set; }

    /// <summary>Fills up with the value.</summary>
    public Sprite? Bar { get; set; }

    /// <summary>The bar's colour when little is left.</summary>
    public Vector4? LowColor { get; set; }

    /// <summary>Stands at the bar's end.</summary>
    public Node? Knob { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == _value)
                return;

            _value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>Sets the value as it stands at first, without telling.</summary>
    internal void Begin(float value)
    {
        _full = Bar?.Color ?? default;
        _value = Math.Clamp(value, 0, 1);
        Show();
    }

    /// <summary>A finger draws it: the value follows to where it is.</summary>
    internal void Draw(Vector2 finger)
    {
        if (Knob == null || Node.Get<HitBox>() is not { } box)
            return;

        (Vector2 low, Vector2 high) = box.Shown;
        Value = (finger.X - low.X) / (high.X - low.X);
    }

    internal void Show()
    {
        if (Bar is { Alive: true })
        {
            Bar.Fill = _value;
            if (LowColor is { } low)
                Bar.Color = _value < Little ? low : _full;
        }
        if (Knob is { Alive: true } && Node.Get<Place>() is { } place)
            Knob.Position = Knob.Position with { X = (_value - 0.5f) * place.Size.X };
    }
}
