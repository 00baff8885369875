namespace Clankdown.Art;

/// <summary>What two robots do to each other by their weights alone.</summary>
static class Weight
{
    const float Least = 0.65f, Most = 1.25f;

    /// <summary>How far one goes where the other's blow sends it, as a share of what two of the same weight would.</summary>
    public static float Yields(Robot struck, Robot by) => Math.Clamp(MathF.Sqrt(by.Weight / struck.Weight), Least, Most);
}
