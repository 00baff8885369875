using System.Numerics;

namespace Clankdown.Engine;

public static class Dice
{
    /// <summary>0 to 1, both ends possible.</summary>
    public static float Unit(this Random random) => random.Next((1 << 24) + 1) / (float)(1 << 24);
    public static Vector3 InSphere(this Random random) { while (true) { Vector3 v = new Vector3(random.Unit(), random.Unit(), random.Unit()) * 2 - Vector3.One; if (v.LengthSquared() <= 1) return v; } }
}
