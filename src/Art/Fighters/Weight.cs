namespace Clankdown.Art;

/// <summary>How the weights of two robots change what their blows do.</summary>
static class Weight
{
    const float Least = 0.65f, Most = 1.25f;

    /// <summary>How far a robot is pushed by the other's blow, as a share of what two of the same weight would be.</summary>
    public static float Yields(Robot struck, Robot by) => Math.Clamp(MathF.Sqrt(by.Weight / struck.Weight), Least, Most);
}
