using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A slider from 0 to 1, or a progress bar that only shows a value.</summary>
public sealed class Slider : Component
{
    const float Little = 0.3f;

    float _value;
    Vector4 _full;

    public Action<float>? Changed { get; set; }

    /// <summary>The part that fills up with the value.</summary>
    public Sprite? Bar { get; set; }

    /// <summary>The bar's colour when little is left.</summary>
    public Vector4? LowColor { get; set; }

    /// <summary>The marker at the end of the filled part.</summary>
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

    /// <summary>Sets the initial value without raising the event.</summary>
    internal void Begin(float value)
    {
        _full = Bar?.Color ?? default;
        _value = Math.Clamp(value, 0, 1);
        Show();
    }

    /// <summary>The value follows the finger.</summary>
    internal void Draw(Vector2 finger)
    {
        if (Knob == null || Node.Get<HitBox>() is not { } box)
            return;

        Area shown = box.Shown;
        Value = (finger.X - shown.Low.X) / shown.Size.X;
    }

    internal void Show()
    {
        if (Bar is { Alive: true })
        {
            Bar.Fill = _value;
            if (LowColor is { } low)
                Bar.Color = _value < Little ? low : _full;
        }
        if (Knob is { Alive: true } && Node.Get<LayoutBox>() is { } place)
            Knob.Position = Knob.Position with { X = (_value - 0.5f) * place.Size.X };
    }
}
