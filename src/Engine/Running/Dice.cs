using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What the rules draw from chance beside whole numbers.</summary>
public static class Dice
{
    const int Sides = 1 << 24;  // as finely as a float can tell

    /// <summary>A random number from 0 to 1, both ends possible.</summary>
    public static float Unit(this Random random) => random.Next(Sides + 1) / (float)Sides;

    /// <summary>A point in the sphere of radius 1, all equally likely.</summary>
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
