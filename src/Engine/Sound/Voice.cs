using System.Numerics;

namespace Clankdown.Engine;

/// <summary>One sound that is playing now, as it should be heard.</summary>
public sealed class Voice
{
    const float LeavingSeconds = 0.3f;
    const float Unsteady = 0.1f;    // seconds that a sound card buffers: a smaller difference means nothing

    readonly Bus _bus;
    readonly float _length, _level, _comesIn;
    double _start;
    (double From, float Seconds)? _leaving;

    /// <param name="comesIn">Seconds of its fade-in.</param>
    /// <param name="speaker">Its source in the scene, if it has one.</param>
    internal Voice(SoundSource source, Bus bus, double start, bool loops = false, float comesIn = 0, Speaker? speaker = null)
    {
        Source = source;
        Speaker = speaker;
        Pitch = speaker?.Pitch ?? 1;
        _bus = bus;
        _start = start;
        _comesIn = comesIn;
        _level = source.Level;
        _length = loops || source.Loops ? float.PositiveInfinity : source.Length / Pitch;
    }

    /// <summary>Its name in the game, like "sounds/specialmove/X5_sfx_hazmat_sp1".</summary>
    public string Path => Source.Path;

    /// <summary>Seconds of it that have been played.</summary>
    public float Position => (float)(_bus.Now - _start);

    public float Volume => _level * _bus.Loudness * Coming * Staying * (Speaker?.Loudness ?? 1);

    public bool Paused => _bus.Paused;

    /// <summary>Pitch; 2 is an octave higher, and half as long.</summary>
    public float Pitch { get; }

    /// <summary>Where the sound comes from; null: from the whole screen.</summary>
    public Vector3? Place => Speaker?.Node.World;

    /// <summary>Panning: -1 from the left to 1 from the right.</summary>
    public float Side => Place is { } place ? Ear.Side(place) : 0;

    internal SoundSource Source { get; }

    internal string Group { get; init; } = "";

    internal Speaker? Speaker { get; }

    internal Bus Bus => _bus;

    public bool Loops => float.IsPositiveInfinity(_length);

    internal bool IsOver => Position >= _length || _leaving != null && Staying == 0;

    float Coming => _comesIn > 0 ? Rise(Position / _comesIn) : 1;

    float Staying => _leaving switch
    {
        null => 1,
        (var from, > 0 and var seconds) => Rise(1 - (float)(_bus.Now - from) / seconds),
        _ => 0,
    };

    /// <summary>Corrects its position by what the sound card has played.</summary>
    internal void Follow(float heard)
    {
        if (MathF.Abs(heard - Position) > Unsteady)
            _start = _bus.Now - heard;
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
            faded = (float)(_bus.Now - leaving.From) / leaving.Seconds;
        }
        _leaving = (_bus.Now - faded * seconds, seconds);
    }

    /// <summary>An equal-power fade: two sounds in a cross-fade are together as loud as each alone.</summary>
    static float Rise(float share) => MathF.Sin(Math.Clamp(share, 0, 1) * MathF.PI / 2);
}
