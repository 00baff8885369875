namespace Clankdown.Desktop.Picture;

/// <summary>
/// Dynamic resolution: lowers the resolution of a fight so that the graphics card can keep up with 60 pictures a second.
/// If pictures come late because of the card, it is lowered at once. After a while without late pictures it rises again.
/// If that was too early, the next attempt waits twice as long (exponential backoff): a card whose load varies must not change the picture all the time.
/// </summary>
public sealed class DynamicResolution
{
    const int Usual = 60;                       // pictures a second
    const double Late = 1.05, Busy = 0.84;      // hysteresis; of the time for a picture: from one to the next, and the card's work for one
    const float Least = 0.5f, LeastLines = 600, Step = 0.1f;
    const int Pictures = 15, FirstPictures = 5;     // are judged together, by the middle one: a few slow ones say nothing
    const int Patience = 12, MostPatience = 240;    // judgements before it gets finer: 3 s, a minute
    const int Lasting = 120;                        // judgements after which it was right to get finer: half a minute

    /// <summary>
    /// Cards that save power work slower the less they have to do. Their time does not say what they could do: only an attempt does, and it may be visible.
    /// </summary>
    const int Doubt = 8;

    readonly double[] _card = new double[Pictures], _between = new double[Pictures];
    double _time = 1000.0 / Usual;              // milliseconds for a picture
    int _count, _calm, _patience = Patience;
    bool _hasRisen;

    public float Share { get; private set; } = 1;

    /// <summary>The screen's refresh rate; 0 if unknown. A slow screen is no sign of a slow card.</summary>
    public int ScreenRate { set => _time = 1000.0 / (value > 0 ? Math.Min(value, Usual) : Usual); }

    /// <param name="card">Milliseconds that the card has taken for a picture.</param>
    /// <param name="between">Milliseconds from the picture before to this one.</param>
    /// <param name="height">Of the whole picture, in pixels.</param>
    public void Follow(double card, double between, int height)
    {
        bool isTrying = _hasRisen && _calm == 0;
        (_card[_count], _between[_count]) = (card, between);
        if (++_count < (isTrying ? FirstPictures : Pictures))
            return;

        double time = Middle(_card), busy = _time * Busy;
        bool isLate = Usually(_between) > _time * Late && time > busy;
        _count = 0;
        _calm++;
        if (isLate)
            Fall(isTrying ? Share : Share * Math.Sqrt(busy / time), MathF.Min(Least, MathF.Ceiling(LeastLines / height / Step) * Step));
        else if (Share < 1 && _calm >= (time * Math.Pow((Share + Step) / Share, 2) < busy ? _patience : _patience * Doubt))
            (Share, _calm, _hasRisen) = (Steps(Share + Step), 0, true);
    }

    /// <summary>By one step at least.</summary>
    void Fall(double share, float least)
    {
        Share = Math.Max(least, Steps(Math.Min(share, Share - Step)));
        if (_hasRisen && _calm < Lasting)
            _patience = Math.Min(_patience * 2, MostPatience);
        (_hasRisen, _calm) = (false, 0);
    }

    double Middle(double[] times)
    {
        Array.Sort(times, 0, _count);
        return times[_count / 2];
    }

    /// <summary>On average, but for the longest: a quick screen shows some pictures for longer than others.</summary>
    double Usually(double[] times)
    {
        ReadOnlySpan<double> all = times.AsSpan(0, _count);
        double sum = 0, longest = 0;
        foreach (double time in all)
            (sum, longest) = (sum + time, Math.Max(longest, time));
        return (sum - longest) / (_count - 1);
    }

    /// <summary>Rounds a share down to a whole step.</summary>
    static float Steps(double share) => MathF.Floor((float)share / Step + 0.01f) * Step;
}
