namespace Clankdown.Rules;

/// <summary>A floating damage number over a robot.</summary>
public sealed class Damage(float value, eDamageType type)
{
    public eDamageType type = type;
    public float value = Math.Abs(value);
}
