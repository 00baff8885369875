namespace Clankdown.Engine;

/// <summary>An audio bus of the mixer: sounds that are turned down and paused together.</summary>
public class Bus
{
    double _lost;        // real time spent in pauses
    double _resumed;     // its own time at the end of the last pause
    double? _stopped;

    public float Volume { get; set; } = 1;

    /// <summary>Pauses all its sounds. They go on from where they were.</summary>
    public bool Paused
    {
        get => _stopped != null;
        set
        {
            if (value == Paused)
                return;

            if (!value)
                (_resumed, _lost) = (Now, Clock.Real.Now - Now);
            _stopped = value ? Now : null;
        }
    }

    /// <summary>The bus's own clock, which stops in pauses. It never goes back, not even through rounding.</summary>
    internal double Now => _stopped ?? Math.Max(_resumed, Clock.Real.Now - _lost);
}
