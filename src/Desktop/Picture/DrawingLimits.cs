using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>How much drawing may cost: there are limits for graphics cards, and lower ones for software rendering.</summary>
public sealed record DrawingLimits
{
    public static readonly DrawingLimits OfCard = new();

    static readonly DrawingLimits OfProcessor = new()
    {
        Supersampling = 1,
        HalvesPlace = true,
        ShareOfFight = 0.8f,
        LongestRest = 2.5 * Clock.StepSeconds,
        SlownessOfRays = 1.8f,
    };

    /// <summary>The highest resolution in a small window in high quality, as a multiple of its width and height.</summary>
    public float Supersampling { get; private init; } = 1.5f;

    /// <summary>Whether the place behind the ring is drawn in two halves, in two frames. Low quality always does so.</summary>
    public bool HalvesPlace { get; private init; }

    /// <summary>The resolution of a fight, as a share of the window's; null: it follows from how fast the card is.</summary>
    public float? ShareOfFight { get; private init; }

    /// <summary>For how many seconds a frame may stay if robots hardly move. The default draws every second step, software rendering every third.</summary>
    public double LongestRest { get; private init; } = 1.5 * Clock.StepSeconds;

    /// <summary>How much further the interface's turning rays may move before they are drawn again: 20 times a second instead of 30.</summary>
    public float SlownessOfRays { get; private init; } = 1;

    public static DrawingLimits Of(string gpu) => QualityLevel.IsSoftware(gpu) ? OfProcessor : OfCard;
}
