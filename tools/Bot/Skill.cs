namespace Clankdown.Bot;

/// <summary>How well a simulated player fights. Times are in steps of 1/60 s, chances from 0 to 1.</summary>
public sealed record Skill
{
    public static readonly Skill Practised = new();

    public static readonly Skill Expert = new() { Delay = 13, Guards = 0.85f, Arrows = 0.95f, Patience = 5, HeedsGuard = 0.95f };

    public static readonly Skill Careful = new() { OnlyAnswers = true };

    public static readonly Skill Beginner = new()
    {
        Delay = 24,
        Guards = 0.3f,
        GuardsTooLate = 0.2f,
        HeedsGuard = 0.4f,
        StrikesFallen = 0.33f,
        Light = 0.7f,
        Burst = (2, 5),
        Gap = (9, 17),
        Arrows = 0.5f,
        TagsBelow = 0.25f,
        ForgetsToTag = 0.25f,
        Specials = 0.02f,
    };

    public static readonly Skill Late = Beginner with
    {
        Delay = 27,
        Guards = 0.1f,
        GuardsTooLate = 0.35f,
        Patience = 15,
        Arrows = 0.45f,
        TagsBelow = 0.2f,
        ForgetsToTag = 0.5f,
        Specials = 0.01f,
    };

    public static readonly Skill Slow = Late with { Delay = 42, Patience = 45, Gap = (42, 42) };

    public static readonly Skill Hammers = Late with
    {
        Guards = 0,
        GuardsTooLate = 0.5f,
        Patience = 0,
        HeedsGuard = 0,
        StrikesFallen = 1,
        Light = 0.5f,
        Burst = (6, 12),
        Gap = (8, 12),
    };

    /// <summary>The reaction time.</summary>
    public int Delay { get; init; } = 17;

    /// <summary>How often a blow that can be seen coming is guarded.</summary>
    public float Guards { get; init; } = 0.7f;

    /// <summary>How often it raises its guard only after a hit, and then for much too long.</summary>
    public float GuardsTooLate { get; init; }

    /// <summary>How long it waits after the last blow on its guard before it hits back.</summary>
    public int AnswersAfter { get; init; } = 14;

    /// <summary>How long it watches an idle rival before it attacks.</summary>
    public int Patience { get; init; } = 10;

    /// <summary>Whether it stays in its guard, and only strikes after a blow on it.</summary>
    public bool OnlyAnswers { get; init; }

    /// <summary>How often it waits when the rival guards or has a shield.</summary>
    public float HeedsGuard { get; init; } = 0.8f;

    /// <summary>How often it goes on striking at a rival that has fallen.</summary>
    public float StrikesFallen { get; init; }

    /// <summary>How often it chooses a light combo.</summary>
    public float Light { get; init; } = 0.55f;

    /// <summary>The number of blows in a row, and the time between them.</summary>
    public (int Least, int Most) Burst { get; init; } = (3, 3);
    public (int Least, int Most) Gap { get; init; } = (11, 14);

    /// <summary>How often it follows the arrow of a quick-time event in time.</summary>
    public float Arrows { get; init; } = 0.8f;

    /// <summary>The share of health below which it tags, unless it forgets to.</summary>
    public float TagsBelow { get; init; } = 0.3f;
    public float ForgetsToTag { get; init; }

    /// <summary>The chance to use a special in each step in which one is ready.</summary>
    public float Specials { get; init; } = 0.03f;
}
