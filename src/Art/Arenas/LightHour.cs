namespace Clankdown.Art;

/// <summary>
/// The hour from which a light is used. Numbers above 24 stand for moments of the career instead of the day. If an arena has no light for a moment,
/// the latest one before it is used, so their order matters: the ladders of a works, its foreman's fight, the dark, the last morning.
/// After them come single ladders, which are only looked up directly.
/// </summary>
public static class LightHour
{
    /// <summary>All is off but one lamp above the ring.</summary>
    public const float Lamp = 34;

    /// <summary>The morning after the last fight.</summary>
    public const float Dawn = 35;

    const float Day = 24, Ladders = 0.5f;       // hours; the first foreman comes an hour after the day
    const int Works = 100;

    /// <param name="height">On the way up a works: 0 is its first ladder, 1 the last.</param>
    public static float OfHeight(float height) => Day + height * Ladders;

    /// <summary>The fight in which a foreman sends robots of its own.</summary>
    /// <param name="number">From 1.</param>
    public static float OfForeman(int number) => Day + number;

    /// <summary>One ladder of one works alone, both counted from 1.</summary>
    public static float OfLadder(int works, int ladder) => Works * works + ladder;
}
