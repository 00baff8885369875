namespace Clankdown.Desktop.Picture;

/// <summary>
/// Dynamic resolution: each scene begins at full resolution. If the graphics card is too slow for 60 frames a second, the resolution is lowered until
/// it can keep up, and stays there until the scene ends.
/// </summary>
/// <param name="screenRate">The screen's refresh rate; 0 if unknown. A slow screen is no sign of a slow card.</param>
public sealed class DynamicResolution(int screenRate = 0)
{
    const int Usual = 60;                       // frames a second
    const double Late = 1.05;                   // frame time, as a share of the planned one, from which frames come too late
    const double Busy = 0.84;                   // the card's share of the frame time that it should not exceed
    const float LeastLines = 540, Step = 0.1f;
    const int Frames = 15;                      // are judged together by their median, as a few slow ones say nothing

    readonly double _time = 1000.0 / (screenRate > 0 ? Math.Min(screenRate, Usual) : Usual);        // milliseconds for a frame
    readonly double[] _card = new double[Frames], _between = new double[Frames];
    int _count;

    public float Share { get; private set; } = 1;

    /// <param name="card">Milliseconds that the card needed for the frame.</param>
    /// <param name="between">Milliseconds since the frame before.</param>
    /// <param name="height">Of the window, in pixels.</param>
    public void Follow(double card, double between, int height)
    {
        (_card[_count], _between[_count]) = (card, between);
        _count++;
        if (_count < Frames)
            return;

        _count = 0;
        Array.Sort(_card);
        double work = _card[Frames / 2], busy = _time * Busy;
        if (work <= busy || Average(_between) <= _time * Late)
            return;

        double wanted = Math.Min(Share * Math.Sqrt(busy / work), Share - Step);
        float least = MathF.Min(1, MathF.Ceiling(LeastLines / height / Step) * Step);
        Share = Math.Max(Steps(wanted), least);
    }

    /// <summary>The average without the longest time.</summary>
    static double Average(double[] times) => (times.Sum() - times.Max()) / (times.Length - 1);

    /// <summary>Rounds a share down to a whole step.</summary>
    static float Steps(double share) => MathF.Floor((float)share / Step + 0.01f) * Step;
}
