using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>Positional audio: a sound source in the scene, softer from afar (attenuation), and panned to its side.</summary>
public sealed class Speaker : Component
{
    const float FadeInSeconds = 0.5f;   // of loops, which begin in the middle of a wave

    Voice? _voice;

    /// <summary>The sound that it plays by itself whenever it is enabled.</summary>
    public string Sound { get; set; } = "";

    public float Volume { get; set; } = 1;

    /// <summary>Of all its sounds: 2 is an octave higher, and half as long.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>The distance in metres up to which it has its full volume.</summary>
    public float Near { get; set; } = 50;

    /// <summary>The distance in metres beyond which it does not get softer.</summary>
    public float Far { get; set; } = 500;

    public bool IsPlaying => _voice is { IsOver: false };

    /// <summary>Volume at the listener: half as loud at twice the distance.</summary>
    internal float Loudness => Volume * Near / Math.Clamp(Ear.Distance(Node.World), Near, Math.Max(Near, Far));

    /// <summary>Starts its sound anew.</summary>
    public void Play()
    {
        Stop();
        if (Cookbook.Shipped.Sounds.GetValueOrDefault(Sound) is not { } sound)
            return;

        Bus bus = Sounds.Bus(SoundGroup.Named(sound.Group).Bus);
        _voice = new(bus, bus.Now, comesIn: sound.Loops ? FadeInSeconds : 0) { Sound = sound, Speaker = this };
        Sounds.Start(_voice);
    }

    public void Stop()
    {
        _voice?.Leave();
        _voice = null;
    }

    protected internal override void OnEnable() => Play();

    protected internal override void OnDisable() => Stop();
}
