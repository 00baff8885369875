namespace Clankdown.Rules;

/// <summary>Armour, which is a robot's full health, and power, the strength of its attacks.</summary>
public sealed class APS(float armor = 0, float power = 0)
{
    float _armor = armor, _power = power;

    /// <summary>A value below 0 is ignored.</summary>
    public float Armor { get => _armor; set => _armor = value < 0 ? _armor : value; }

    /// <summary>A value below 0 is ignored.</summary>
    public float Power { get => _power; set => _power = value < 0 ? _power : value; }

    /// <summary>One number by which robots can be compared.</summary>
    public float Stats => Armor + Power;

    public static APS operator +(APS one, APS other) => new(one.Armor + other.Armor, one.Power + other.Power);
    public static APS operator *(APS strength, float factor) => new(strength.Armor * factor, strength.Power * factor);

    public override string ToString() => FormattableString.Invariant($"{Armor}, {Power}");
}
