namespace Clankdown.Engine;

/// <summary>Positional audio: a sound source in the scene, softer from afar (attenuation), and panned to its side.</summary>
public sealed class Speaker : Component
{
    const float FadeInSeconds = 0.5f;   // of loops, which begin in the middle of a wave

    Voice? _voice;

    /// <summary>The name or path of a sound.</summary>
    public string Sound { get; set; } = "";

    public float Volume { get; set; } = 1;

    /// <summary>Pitch of all sounds that start from now on: 2 is an octave higher.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>The robot or place that makes the sounds: it has its own versions of shared ones.</summary>
    public string Owner { get; set; } = "";

    /// <summary>The distance in metres up to which it has its full volume.</summary>
    public float Near { get; set; } = 50;

    /// <summary>The distance in metres beyond which it does not get softer.</summary>
    public float Far { get; set; } = 500;

    public bool Loops { get; set; }

    /// <summary>Whether it plays by itself whenever it is enabled.</summary>
    public bool PlaysAtOnce { get; set; }

    public bool IsPlaying => _voice is { IsOver: false };

    /// <summary>Volume at the listener: half as loud at twice the distance.</summary>
    internal float Loudness => Volume * Near / Math.Clamp(Ear.Distance(Node.World), Near, Math.Max(Near, Far));

    public void Play()
    {
        Stop();
        if (SoundTable.Shipped.Find(Sound) is not { } source)
            return;

        Bus bus = Sounds.BusOf(source);
        _voice = new(source, bus, bus.Now, Loops, comesIn: Loops || source.Loops ? FadeInSeconds : 0, speaker: this);
        Sounds.Start(_voice);
    }

    /// <summary>Plays one variation of a group from here, over everything else.</summary>
    public void Play(string group, string name) => Sounds.Play(group, name, this);

    public void Stop()
    {
        _voice?.Leave();
        _voice = null;
    }

    protected internal override void OnEnable()
    {
        if (PlaysAtOnce)
            Play();
    }

    protected internal override void OnDisable() => Stop();
}
