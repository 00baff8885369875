using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>What is added to the keyed step so that a blow reaches the rival, in legs. It changes between two blows, if the rival has moved.</summary>
/// <param name="From">The frame in which it begins to change.</param>
/// <param name="Before">What was added for the blow before.</param>
/// <param name="More">What is added for this blow.</param>
sealed record LongerStep(Strike Blow, float From, float Before, float More)
{
    /// <summary>In legs; a shorter distance is covered by the hips alone, without a step.</summary>
    public const float Least = 0.05f;

    public bool IsAsKeyed => More == 0 && Before == 0;

    /// <summary>The value for the hips if they move all the time, at an even speed after the start.</summary>
    public float Glide(float frame) => float.Lerp(Before, More, Run(Math.Clamp(Passed(frame), 0, 1)));

    /// <summary>Accelerates, and keeps its speed until the end.</summary>
    static float Run(float t)
    {
        const float Starts = 0.3f;      // share of the time
        return (t < Starts ? t * t / (2 * Starts) : t - Starts / 2) / (1 - Starts / 2);
    }

    public (float More, float Lift) At(float frame)
    {
        float t = Math.Clamp(Passed(frame) * 1.5f - 0.25f, 0, 1), way = More - Before;
        float lift = MathF.Abs(way) < Least ? 0 : FootSteps.LeapHeight(way) * 4 * t * (1 - t);
        return (Before + way * Ease.InOut(t), lift);
    }

    /// <summary>The share of the time until the blow that has passed.</summary>
    float Passed(float frame) => (frame - From) / MathF.Max(1, Blow.Frame - From);
}
