namespace Clankdown.Bot;

/// <summary>How well somebody plays, with the faults that people have. Times are steps of 1/60 s, chances go from 0 to 1.</summary>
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

    /// <summary>From what happens to the answer.</summary>
    public int Delay { get; init; } = 17;

    /// <summary>How often a blow that can be seen coming is guarded.</summary>
    public float Guards { get; init; } = 0.7f;

    /// <summary>How often the guard goes up only after it hurt, and then for much too long.</summary>
    public float GuardsTooLate { get; init; }

    /// <summary>Waits for so long after the last blow on the guard before it hits back.</summary>
    public int AnswersAfter { get; init; } = 14;

    /// <summary>Watches a rival who does nothing for so long before it begins.</summary>
    public int Patience { get; init; } = 10;

    /// <summary>Stands behind its guard, and strikes only after a blow on it.</summary>
    public bool OnlyAnswers { get; init; }

    /// <summary>How often it waits when it sees a raised guard or a shield.</summary>
    public float HeedsGuard { get; init; } = 0.8f;

    /// <summary>In how many falls it goes on striking.</summary>
    public float StrikesFallen { get; init; }

    /// <summary>How often a combo is a light one.</summary>
    public float Light { get; init; } = 0.55f;

    /// <summary>Blows in a row, and the steps from one to the next.</summary>
    public (int Least, int Most) Burst { get; init; } = (3, 3);
    public (int Least, int Most) Gap { get; init; } = (11, 14);

    /// <summary>How many of the arrows it sees in time.</summary>
    public float Arrows { get; init; } = 0.8f;

    /// <summary>Calls another robot when the one in the ring has less health than this, unless it forgets.</summary>
    public float TagsBelow { get; init; } = 0.3f;
    public float ForgetsToTag { get; init; }

    /// <summary>How likely it is to use a special in each step in which it could.</summary>
    public float Specials { get; init; } = 0.03f;

    /// <summary>Uses no lesser special than this, counted from 1, while its robot stands.</summary>
    public int Wants { get; init; } = 1;
}
