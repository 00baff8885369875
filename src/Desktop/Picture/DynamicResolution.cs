namespace Clankdown.Desktop.Picture;

/// <summary>
/// Dynamic resolution: each scene begins at full resolution. If pictures come late because of the graphics card, it is lowered at once until the card can
/// keep up with 60 a second, and stays there until the scene ends.
/// </summary>
/// <param name="screenRate">The screen's refresh rate; 0 if unknown. A slow screen is no sign of a slow card.</param>
public sealed class DynamicResolution(int screenRate = 0)
{
    const int Usual = 60;                       // pictures a second
    const double Late = 1.05, Busy = 0.84;      // of the time for a picture: from one to the next, and the card's work for one
    const float Least = 0.5f, LeastLines = 600, Step = 0.1f;
    const int Pictures = 15;                    // are judged together, by the middle one: a few slow ones say nothing

    readonly double _time = 1000.0 / (screenRate > 0 ? Math.Min(screenRate, Usual) : Usual);        // milliseconds for a picture
    readonly double[] _card = new double[Pictures], _between = new double[Pictures];
    int _count;

    public float Share { get; private set; } = 1;

    /// <param name="card">Milliseconds that the card has taken for a picture.</param>
    /// <param name="between">Milliseconds from the picture before to this one.</param>
    /// <param name="height">Of the whole picture, in pixels.</param>
    public void Follow(double card, double between, int height)
    {
        (_card[_count], _between[_count]) = (card, between);
        if (++_count < Pictures)
            return;

        _count = 0;
        Array.Sort(_card);
        double work = _card[Pictures / 2], busy = _time * Busy;
        if (work > busy && Usually(_between) > _time * Late)
            Share = Math.Max(Steps(Math.Min(Share * Math.Sqrt(busy / work), Share - Step)), MathF.Min(Least, MathF.Ceiling(LeastLines / height / Step) * Step));
    }

    /// <summary>On average, but for the longest: a quick screen shows some pictures for longer than others.</summary>
    static double Usually(double[] times) => (times.Sum() - times.Max()) / (times.Length - 1);

    /// <summary>Rounds a share down to a whole step.</summary>
    static float Steps(double share) => MathF.Floor((float)share / Step + 0.01f) * Step;
}
