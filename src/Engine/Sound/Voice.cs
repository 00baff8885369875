using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>One sound or song that is playing now, as it should be heard.</summary>
/// <param name="start">When it begins, on the clock of its bus.</param>
/// <param name="comesIn">Seconds of its fade-in.</param>
public sealed class Voice(Bus bus, double start, float comesIn = 0)
{
    const float LeavingSeconds = 0.3f;
    const float Unsteady = 0.1f;    // seconds that a sound card buffers: a smaller difference means nothing

    double _start = start;
    (double From, float Seconds)? _leaving;

    public string Name => Sound?.Name ?? Song!.Name;

    /// <summary>Null for music.</summary>
    public Recipe? Sound { get; init; }

    /// <summary>Null for sounds.</summary>
    public Song? Song { get; init; }

    /// <summary>Seconds of it that have been played.</summary>
    public float Position => (float)(bus.Now - _start);

    public float Volume => bus.Volume * Coming * Staying * (Speaker?.Volume ?? 1);

    public bool Paused => bus.Paused;

    /// <summary>2 is an octave higher, and half as long.</summary>
    public float Pitch => Speaker?.Pitch ?? 1;

    /// <summary>Panning: -1 from the left to 1 from the right.</summary>
    public float Side => Speaker?.Side ?? 0;

    /// <summary>Where the sound comes from; null: from the whole screen.</summary>
    internal Speaker? Speaker { get; init; }

    internal Bus Bus => bus;

    internal bool IsOver => Sound is { Loops: false } && Position >= Sound.Seconds / Pitch || _leaving != null && Staying == 0;

    float Coming => comesIn > 0 ? Rise(Position / comesIn) : 1;

    float Staying => _leaving switch
    {
        null => 1,
        (var from, > 0 and var seconds) => Rise(1 - (float)(bus.Now - from) / seconds),
        _ => 0,
    };

    /// <summary>Corrects its position by what the sound card has played.</summary>
    internal void Follow(float heard)
    {
        if (MathF.Abs(heard - Position) > Unsteady)
            _start = bus.Now - heard;
    }

    /// <summary>
    /// Fades it out. If it is fading out already, this can only make it faster. A voice that has just begun or is paused ends at once:
    /// nobody should hear the rest of it after the pause.
    /// </summary>
    internal void Leave(float seconds = LeavingSeconds)
    {
        if (Paused || Position == 0)
            seconds = 0;
        float faded = 0;
        if (_leaving is { } leaving)
        {
            if (leaving.Seconds <= seconds)
                return;
            faded = (float)(bus.Now - leaving.From) / leaving.Seconds;
        }
        _leaving = (bus.Now - faded * seconds, seconds);
    }

    /// <summary>An equal-power fade: two sounds in a cross-fade are together as loud as each alone.</summary>
    static float Rise(float share) => MathF.Sin(Math.Clamp(share, 0, 1) * MathF.PI / 2);
}
