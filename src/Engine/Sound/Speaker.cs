using System.Numerics;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>Positional audio: a sound source in the scene, panned to its side. It is equally loud from everywhere: no place of the game is far away.</summary>
public sealed class Speaker : Component
{
    const float FadeInSeconds = 0.5f;   // of loops, which begin in the middle of a wave
    const float Loudspeakers = 0.5f;    // the sine of the angle between straight ahead and each loudspeaker

    Voice? _voice;

    /// <summary>The sound that it plays by itself whenever it is enabled.</summary>
    public string Sound { get; set; } = "";

    public float Volume { get; set; } = 1;

    /// <summary>Of all its sounds: 2 is an octave higher, and half as long.</summary>
    public float Pitch { get; set; } = 1;

    public bool IsPlaying => _voice is { IsOver: false };

    /// <summary>Panning: the side from which the camera hears it, from -1 on the left to 1 on the right.</summary>
    internal float Side
    {
        get
        {
            if (App.State<List<Camera>>().Find(static camera => camera.Active) is not { } camera || camera.Node.World == Node.World)
                return 0;

            Vector3 way = Vector3.Transform(Node.World - camera.Node.World, Quaternion.Inverse(camera.Node.WorldRotation));
            return Math.Clamp(-way.X / way.Length() / Loudspeakers, -1, 1);     // looking along +Z, +X is on the left
        }
    }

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
