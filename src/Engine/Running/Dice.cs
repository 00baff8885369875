namespace Clankdown.Engine;

/// <summary>Random numbers for the rules.</summary>
public static class Dice
{
    const int Sides = 1 << 24;  // the precision of a float

    /// <summary>A random number from 0 to 1, both included.</summary>
    public static float Unit(this Random random) => random.Next(Sides + 1) / (float)Sides;
}
