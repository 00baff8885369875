namespace Clankdown.Engine;

public sealed class Slider : Component
{
    float _value;
    public Action<float>? Changed { get; set; }
    public float Value { get => _value; set { value = Math.Clamp(value, 0, 1); if (value == _value) return; _value = value; Changed?.Invoke(value); } }
}
