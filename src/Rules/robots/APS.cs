namespace Clankdown.Rules;

/// <summary>Armour, which is a robot's full health, and power, the strength of its attacks.</summary>
public sealed class APS(float armor = 0, float power = 0)
{
    /// <summary>A value below 0 is ignored.</summary>
    public float Armor { get; set => field = value < 0 ? field : value; } = armor;

    /// <summary>A value below 0 is ignored.</summary>
    public float Power { get; set => field = value < 0 ? field : value; } = power;

    /// <summary>One number by which robots can be compared.</summary>
    public float Stats => Armor + Power;

    public static APS operator +(APS one, APS other) => new(one.Armor + other.Armor, one.Power + other.Power);
    public static APS operator *(APS strength, float factor) => new(strength.Armor * factor, strength.Power * factor);

    public override string ToString() => FormattableString.Invariant($"{Armor}, {Power}");
}
