namespace Clankdown.Engine;

/// <summary>Sounds that are turned down and paused together.</summary>
public class Bus
{
    double _lost;        // real time spent in pauses
    double? _stopped;

    public float Volume { get; set; } = 1;

    /// <summary>Its sounds stand still meanwhile, and go on where they stopped.</summary>
    public bool Paused
    {
        get => _stopped != null;
        set
        {
            if (value == Paused)
                return;
            if (!value)
                _lost = Clock.Real.Now - Now;
            _stopped = value ? Now : null;
        }
    }

    /// <summary>What reaches the ear of a sound at its full volume.</summary>
    internal virtual float Loudness => Volume;

    /// <summary>Its own clock, which stands in pauses.</summary>
    internal double Now => _stopped ?? Clock.Real.Now - _lost;
}
