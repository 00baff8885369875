using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Random numbers and points for the rules.</summary>
public static class Dice
{
    const int Sides = 1 << 24;  // the precision of a float

    /// <summary>A random number from 0 to 1, both included.</summary>
    public static float Unit(this Random random) => random.Next(Sides + 1) / (float)Sides;

    /// <summary>A random point in the sphere of radius 1, evenly distributed.</summary>
    public static Vector3 InSphere(this Random random)
    {
        while (true)
        {
            Vector3 point = new Vector3(random.Unit(), random.Unit(), random.Unit()) * 2 - Vector3.One;
            if (point.LengthSquared() <= 1)
                return point;
        }
    }
}
