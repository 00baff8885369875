namespace Clankdown.Bot;

/// <summary>How well somebody plays. Times are steps of 1/60 s, chances go from 0 to 1.</summary>
public sealed record Skill
{
    /// <summary>Presses often, sees little.</summary>
    public static readonly Skill Beginner = new() { Delay = 27, Guards = 0.15f, Pause = 30, Gap = 16, TapGap = 14, SwipeDelay = 45, Finishes = 0.3f, Tags = false };

    /// <summary>Has played for an evening or two.</summary>
    public static readonly Skill Practised = new() { Delay = 17, Guards = 0.5f, Pause = 14, Gap = 12, TapGap = 10, SwipeDelay = 25, Finishes = 0.7f, Tags = true };

    public static readonly Skill Master = new() { Delay = 12, Guards = 0.8f, Pause = 6, Gap = 10, TapGap = 7, SwipeDelay = 16, Finishes = 0.95f, Tags = true };

    /// <summary>From what happens to the answer.</summary>
    public required int Delay { get; init; }

    /// <summary>How often it guards a blow that it could guard.</summary>
    public required float Guards { get; init; }

    /// <summary>Between two strings.</summary>
    public required int Pause { get; init; }

    /// <summary>Between two moves of a string.</summary>
    public required int Gap { get; init; }

    /// <summary>Between two taps of a quick-time event.</summary>
    public required int TapGap { get; init; }

    /// <summary>To find the arrow of a quick-time event.</summary>
    public required int SwipeDelay { get; init; }

    /// <summary>How often it answers the arrow behind a light string.</summary>
    public required float Finishes { get; init; }

    /// <summary>Brings a fresh robot in when the one in the ring is hurt.</summary>
    public required bool Tags { get; init; }
}
