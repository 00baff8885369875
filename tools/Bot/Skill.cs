namespace Clankdown.Bot;

/// <summary>How well somebody plays. Times are steps of 1/60 s, chances go from 0 to 1.</summary>
public sealed record Skill
{
    /// <summary>Has just learned how to strike: looks before each blow, thinks of the guard when it is too late, and of the bench when a robot can hardly stand.</summary>
    public static readonly Skill Newcomer = new() { Delay = 42, Guards = 0.15f, Pause = 45, Gap = 18, TapGap = 16, SwipeDelay = 45, Finishes = 0.4f, TagsBelow = 0.15f };

    /// <summary>The same with the slowest hands that the game has to reckon with: a key every 0.7 s, and no more.</summary>
    public static readonly Skill Slow = Newcomer with { Gap = 42 };

    /// <summary>Presses on, guards now and then, brings another robot in when one is nearly beaten.</summary>
    public static readonly Skill Beginner = new() { Delay = 24, Guards = 0.25f, Pause = 5, Gap = 11, TapGap = 13, SwipeDelay = 35, Finishes = 0.5f, TagsBelow = 0.25f };

    /// <summary>Has played for an evening or two: guards what can be seen, answers it, uses what the meter gives.</summary>
    public static readonly Skill Practised = new() { Delay = 17, Guards = 0.7f, HeedsGuard = 0.8f, Pause = 14, Gap = 12, TapGap = 10, SwipeDelay = 25, Finishes = 0.8f, TagsBelow = 0.25f };

    /// <summary>Does all that can be done: tags in time, follows the arrows, saves for the great special when it pays.</summary>
    public static readonly Skill Master = new() { Delay = 12, Guards = 0.8f, HeedsGuard = 0.95f, Pause = 6, Gap = 10, TapGap = 7, SwipeDelay = 16, Finishes = 0.95f, TagsBelow = 0.3f, Saves = true };

    /// <summary>From what happens to the answer.</summary>
    public required int Delay { get; init; }

    /// <summary>How often it guards a blow that it could guard.</summary>
    public required float Guards { get; init; }

    /// <summary>Between two combos.</summary>
    public required int Pause { get; init; }

    /// <summary>Between two moves of a combo.</summary>
    public required int Gap { get; init; }

    /// <summary>Between two taps of a quick-time event.</summary>
    public required int TapGap { get; init; }

    /// <summary>To find the arrow of a quick-time event.</summary>
    public required int SwipeDelay { get; init; }

    /// <summary>How often it answers the arrow behind a light combo.</summary>
    public required float Finishes { get; init; }

    /// <summary>Brings a fresh robot in when the one in the ring has less health than this share.</summary>
    public required float TagsBelow { get; init; }

    /// <summary>How often it begins a combo with a light blow.</summary>
    public float Light { get; init; } = 0.65f;

    /// <summary>How often it waits when it sees a raised guard or a shield.</summary>
    public float HeedsGuard { get; init; }

    /// <summary>Begins nothing: stands behind its guard, and strikes after a blow on it.</summary>
    public bool OnlyAnswers { get; init; }

    /// <summary>Uses no lesser special than this, counted from 1, while its robot stands.</summary>
    public int Wants { get; init; } = 1;

    /// <summary>Waits for the greatest special, unless the fight is near its end.</summary>
    public bool Saves { get; init; }
}
