using System.Numerics;

namespace Clankdown.Art;

/// <summary>Where a hand touches what it strikes: with the knuckles, or with the palm when it is bent.</summary>
static class Fist
{
    /// <param name="way">Of the blow.</param>
    /// <param name="hand">From the wrist to the knuckles.</param>
    /// <param name="palm">Half the thickness of the hand.</param>
    /// <returns>From the wrist: along the way, and to its side.</returns>
    public static (float Along, Vector3 Aside) Touch(Vector3 way, Vector3 hand, float palm)
    {
        float along = Vector3.Dot(hand, way);
        return (MathF.Max(along, palm), (hand - way * along) / 2);
    }
}
