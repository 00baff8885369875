using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// What is added to the keyed step so that a blow reaches its rival, in legs. Between two blows the rival goes on, and one more step
/// follows it: first the rear foot, then the hips, then the front foot; before a kick the other way round.
/// </summary>
/// <param name="From">The frame in which it begins.</param>
/// <param name="Before">As long as the step for the blow before was.</param>
sealed record LongerStep(Strike Blow, float From, float Before, float More)
{
    /// <summary>A way shorter than this (in legs) is made by the hips alone, without a step.</summary>
    public const float Least = 0.05f;

    public bool IsAsKeyed => More == 0 && Before == 0;

    /// <summary>The way of the hips when they take all of the time.</summary>
    public float Glide(float frame) => float.Lerp(Before, More, Run(Math.Clamp((frame - From) / MathF.Max(1, Blow.Frame - From), 0, 1)));

    /// <summary>Gathers speed, and arrives with it.</summary>
    static float Run(float t)
    {
        const float Starts = 0.3f;      // share of the time
        return (t < Starts ? t * t / (2 * Starts) : t - Starts / 2) / (1 - Starts / 2);
    }

    /// <param name="late">Which part of the body: the others begin earlier.</param>
    public (float More, float Lift) At(float frame, float late)
    {
        float t = Math.Clamp((frame - From) / MathF.Max(1, Blow.Frame - From) * 1.5f - late, 0, 1), way = More - Before;
        return (Before + way * Ease.InOut(t), MathF.Abs(way) < Least ? 0 : FootSteps.LeapHeight(way) * 4 * t * (1 - t));
    }
}
