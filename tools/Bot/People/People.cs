namespace Clankdown.Bot;

/// <summary>The people who sit down to play. The first three have the faults of a first evening; the others have practised, each in a manner of its own.</summary>
public static class People
{
    static readonly Manner Late = new()
    {
        Delay = 27,
        Guards = 0.1f,
        GuardsTooLate = 0.35f,
        Patience = 15,
        HeedsGuard = 0.4f,
        StrikesFallen = 0.33f,
        Light = 0.7f,
        Burst = (2, 5),
        Gap = (9, 17),
        Arrows = 0.45f,
        TagsBelow = 0.2f,
        ForgetsToTag = 0.5f,
        Specials = 0.01f,
    };

    static readonly Manner Practised = new();

    public static readonly IReadOnlyDictionary<string, Manner> All = new Dictionary<string, Manner>
    {
        ["late"] = Late,
        ["late and heavy"] = Late with { Delay = 24, Light = 0.2f, Gap = (12, 22), GuardsTooLate = 0.2f },
        ["hammers"] = Late with { Guards = 0, GuardsTooLate = 0.5f, Patience = 0, HeedsGuard = 0, StrikesFallen = 1, Light = 0.5f, Burst = (6, 12), Gap = (8, 12) },
        ["begins"] = Practised,
        ["hits the fallen"] = Practised with { StrikesFallen = 0.33f },
        ["has a favourite"] = Practised with { Light = 0.9f },
        ["bursts"] = Practised with { Burst = (2, 6), Gap = (8, 16), HeedsGuard = 0.5f, Guards = 0.5f },
        ["waits"] = Practised with { Patience = 50, Covers = true },
        ["careful"] = Practised with { NeverBegins = true, Covers = true },
        ["patient"] = Practised with { WaitsForRest = true, Covers = true, Guards = 1, Light = 1, Arrows = 1 },
        ["expert"] = new() { Delay = 13, Guards = 0.85f, Arrows = 0.95f, Patience = 5, HeedsGuard = 0.95f },
    };
}
