using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>What drawing may cost. A graphics card can afford all of it; where the processor draws (software rendering), each picture is expensive.</summary>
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

    /// <summary>The best quality draws up to this many times as many pixels as a small window has, in width and height.</summary>
    public float Supersampling { get; private init; } = 1.5f;

    /// <summary>The place behind the ring takes two pictures in each quality, not only in the lowest.</summary>
    public bool HalvesPlace { get; private init; }

    /// <summary>The resolution of a fight: while everything moves nobody sees it, and each picture comes sooner. Null: what the card proves to be able to.</summary>
    public float? ShareOfFight { get; private init; }

    /// <summary>For how many seconds a picture may stay in which robots hardly move: every second step brings a new one, or every third.</summary>
    public double LongestRest { get; private init; } = 1.5 * Clock.StepSeconds;

    /// <summary>Of the interface: where the processor draws, rays turn in 20 pictures a second instead of 30.</summary>
    public float SlownessOfRays { get; private init; } = 1;

    public static DrawingLimits Of(string gpu) => QualityLevel.IsSoftware(gpu) ? OfProcessor : OfCard;
}
