namespace Clankdown.Desktop.Picture;

/// <summary>
/// A GPU timer: measures how long the graphics card needs for what is drawn between <see cref="Begin"/> and <see cref="End"/>.
/// The result is available some frames later.
/// </summary>
sealed unsafe class CardClock
{
    const uint TimeElapsed = 0x88BF, Result = 0x8866, IsThere = 0x8867;
    const double NanosecondsPerMillisecond = 1e6;

    readonly delegate* unmanaged<uint, uint, void> _begin;
    readonly delegate* unmanaged<uint, void> _end;
    readonly delegate* unmanaged<uint, uint, uint*, void> _ask;
    readonly uint _query;
    bool _isAsked, _isMeasuring;

    public CardClock()
    {
        var make = (delegate* unmanaged<int, uint*, void>)GraphicsCard.Find("glGenQueries");
        _begin = (delegate* unmanaged<uint, uint, void>)GraphicsCard.Find("glBeginQuery");
        _end = (delegate* unmanaged<uint, void>)GraphicsCard.Find("glEndQuery");
        _ask = (delegate* unmanaged<uint, uint, uint*, void>)GraphicsCard.Find("glGetQueryObjectuiv");
        if (make == null || _begin == null || _end == null || _ask == null)
            return;

        uint query;
        make(1, &query);
        _query = query;
    }

    /// <summary>Returns how long the last measured frame took, in milliseconds; null if that is not known yet.</summary>
    public double? Begin()
    {
        if (_query == 0)
            return null;

        double? taken = null;
        if (_isAsked)
        {
            if (Ask(IsThere) == 0)
                return null;
            taken = Ask(Result) / NanosecondsPerMillisecond;
        }
        _begin(TimeElapsed, _query);
        _isMeasuring = _isAsked = true;
        return taken;
    }

    public void End()
    {
        if (_isMeasuring)
            _end(TimeElapsed);
        _isMeasuring = false;
    }

    uint Ask(uint what)
    {
        uint answer;
        _ask(_query, what, &answer);
        return answer;
    }
}
