namespace Clankdown.Engine;

/// <summary>A value between 0 and 1 that the player draws, or a progress bar that only shows it.</summary>
public sealed class Slider : Component
{
    float _value;

    public Action<float>? Changed { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == _value)
                return;
            _value = value;
            Changed?.Invoke(value);
        }
    }
}
