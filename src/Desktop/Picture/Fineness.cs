namespace Clankdown.Desktop.Picture;

/// <summary>
/// How finely a fight is drawn: as a share of the picture's width and height that leaves the graphics card time for 60 pictures a second.
/// Too slow pictures make it coarser at once, and it gets finer again only when that is sure to last.
/// </summary>
public sealed class Fineness
{
    const double TooSlow = 14, Easy = 11;       // milliseconds of the 16.7 that a picture has
    const float Least = 0.5f, Step = 0.1f;
    const int Pictures = 15;                    // are judged together: a single slow one says nothing
    const int EasyTimes = 12;                   // in a row, 3 s

    double _sum;
    int _count, _easy;

    public float Share { get; private set; } = 1;

    /// <summary>What the card has taken for a picture.</summary>
    public void Follow(double milliseconds)
    {
        _sum += milliseconds;
        if (++_count < Pictures)
            return;
        double time = _sum / _count;
        (_sum, _count) = (0, 0);
        if (time > TooSlow)
            (Share, _easy) = (Math.Clamp(Steps(Share * Math.Sqrt(TooSlow / time)), Least, Share - Step < Least ? Least : Share - Step), 0);
        else if (Share == 1 || TimeOf(Share + Step) > Easy)
            _easy = 0;
        else if (++_easy == EasyTimes)
            (Share, _easy) = (Steps(Share + Step), 0);

        double TimeOf(float share) => time * share * share / (Share * Share);
    }

    /// <summary>Rounds a share down to a whole step.</summary>
    static float Steps(double share) => MathF.Floor((float)share / Step + 0.01f) * Step;
}
