using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Plays the crowd of an arena from a few places in it.</summary>
public sealed class CrowdSFXManager : Component
{
    const float LeastVolume = 0.01f;
    const string IdleName = "SoundGO_empty";

    static readonly string[] strSounds = ["zql_sfx_crowd_intro", "zql_sfx_crowd_ingame", "zql_sfx_crowd_kelvor_chants"];

    /// <summary>The sounds of this arena.</summary>
    public List<Crowd_Sound_Specs> sounds_specs = [];

    public Crowd_Sound_Specs?[] sounds_specs_Ordered = new Crowd_Sound_Specs?[strSounds.Length];
    public List<Node> activePool = [];
    public List<Node> deactivePool = [];
    public List<CrowdSFXManagerObserver> observers = [];

    float _settingInUse;

    public int PoolSize { get; set; } = 3;

    static ref float Volume => ref Attached.Value<float>(1);

    public static float GetVolume() => Volume;

    public void SetVolume(float volume)
    {
        volume = volume <= 0 ? LeastVolume : volume;
        float before = Volume;
        if (volume == before)
            return;

        observers.ForEach(observer => observer.CrowdSFXManagerVolumeChanged(before, volume));
        Volume = volume;
        foreach (Node source in activePool)
            source.Own<Speaker>().Volume *= volume / before;
    }

    public void AddObserver(CrowdSFXManagerObserver observer) => observers.Add(observer);
    public void RemoveObserver(CrowdSFXManagerObserver observer) => observers.Remove(observer);
    public Crowd_Sound_Specs? GetSoundSpecs(CrowdSoundEffect sound) => sounds_specs_Ordered.ElementAtOrDefault((int)sound);

    public Node? PlaySound(CrowdSoundEffect sound) => PlaySoundAtPoint(sound, Vector3.Zero);

    /// <summary>Returns the node that plays it; null if the arena has no such sound.</summary>
    public Node? PlaySoundAtPoint(CrowdSoundEffect sound, Vector3 place)
    {
        if (GetSoundSpecs(sound) is not { soundclip: { } clip } specs)
            return null;
        if (!specs.multiplePlay && IsAlreadyPlaying(sound, out Node? playing))
            return playing;

        Node source = deactivePool.Count > 0 ? deactivePool[0] : MakeSource();
        deactivePool.Remove(source);
        (source.On, source.Name, source.World) = (true, "SoundGO_" + sound, place);
        Speaker speaker = source.Own<Speaker>();
        (speaker.Sound, speaker.Volume, speaker.Loops) = (clip, specs.sound_volume * Volume, specs.loop);
        (speaker.Near, speaker.Far) = (specs.minDist, specs.maxDist);
        speaker.Play();
        activePool.Add(source);
        return source;
    }

    public bool IsAlreadyPlaying(CrowdSoundEffect sound, out Node? source)
    {
        string? clip = GetSoundSpecs(sound)?.soundclip;
        source = activePool.Find(node => node.Get<Speaker>() is { IsPlaying: true } speaker && speaker.Sound == clip);
        return source != null;
    }

    public void Stop(CrowdSoundEffect sound) => Stop(speaker => speaker.Sound == GetSoundSpecs(sound)?.soundclip);

    public void StopAll() => Stop(_ => true);

    protected override void OnCreate()
    {
        SetVolume(_settingInUse = Globals.gCrowdVol);
        sounds_specs.AddRange(Node.All<Crowd_Sound_Specs>(off: true));
        for (int i = 0; i < strSounds.Length; i++)
            sounds_specs_Ordered[i] = sounds_specs.Find(specs => strSounds[i].Equals(specs.soundclip, StringComparison.OrdinalIgnoreCase));
        for (int i = 0; i < PoolSize; i++)
            deactivePool.Add(MakeSource());
    }

    protected override void OnStep()
    {
        if (_settingInUse != Globals.gCrowdVol)
            SetVolume(_settingInUse = Globals.gCrowdVol);
    }

    void Stop(Predicate<Speaker> which)
    {
        foreach (Node source in activePool)
            if (source.Get<Speaker>() is { } speaker && which(speaker))
                speaker.Stop();
        PutBackOne();
    }

    void PutBackOne()
    {
        if (activePool.Find(source => source.Get<Speaker>()?.IsPlaying == false) is not { } idle)
            return;

        idle.On = false;
        activePool.Remove(idle);
        deactivePool.Add(idle);
    }

    Node MakeSource()
    {
        Node source = new(IdleName, Node) { On = false };
        source.Add<Speaker>();
        return source;
    }
}

/// <summary>A sound of the crowd, and how it is played. In a scene's file it stands beside or below the <see cref="CrowdSFXManager"/>.</summary>
public sealed class Crowd_Sound_Specs : Component
{
    public string? soundclip { get; set; }

    /// <summary>How loudness falls with distance: 0 by halves.</summary>
    public int rolloffMode { get; set; }

    public float sound_volume { get; set; } = 1;
    public float minDist { get; set; } = 50;
    public float maxDist { get; set; } = 500;
    public int priority { get; set; }
    public bool loop { get; set; }

    /// <summary>Whether the sound may come from several places at once.</summary>
    public bool multiplePlay { get; set; } = true;

    public float fadeSeconds { get; set; } = 1;
}

/// <summary>Is told when the crowd becomes louder or softer.</summary>
public abstract class CrowdSFXManagerObserver
{
    public abstract void CrowdSFXManagerVolumeChanged(float oldVolume, float newVolume);
}

/// <summary>The sounds of the crowd.</summary>
public enum CrowdSoundEffect { NoSound = -1, Crowd_Intro, Crowd_Ingame, Crowd_Chant }
