namespace Clankdown.Rules;

/// <summary>A number that floats over a robot.</summary>
public sealed class Damage(float value, eDamageType type)
{
    public eDamageType type = type;
    public float value = Math.Abs(value);
}
