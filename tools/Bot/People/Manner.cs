namespace Clankdown.Bot;

/// <summary>How somebody plays, with the faults that people have. Times are steps of 1/60 s, chances go from 0 to 1.</summary>
public sealed record Manner
{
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

    /// <summary>Holds the guard while it watches.</summary>
    public bool Covers { get; init; }

    /// <summary>Strikes only after a blow on its guard.</summary>
    public bool NeverBegins { get; init; }

    /// <summary>Strikes only when the rival lets its fists sink.</summary>
    public bool WaitsForRest { get; init; }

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
}
