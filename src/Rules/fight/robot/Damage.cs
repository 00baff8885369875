namespace Clankdown.Rules;

/// <summary>A floating damage number over a robot.</summary>
public readonly struct Damage(float value, eDamageType type)
{
    public readonly eDamageType type = type;
    public readonly float value = Math.Abs(value);
}
