namespace Clankdown.Compatibility;

/// <summary>Plays the crowd of an arena from a few places in it.</summary>
public sealed class CrowdSFXManager : Component
{
    static readonly string[] strSounds = ["zql_sfx_crowd_intro", "zql_sfx_crowd_ingame", "zql_sfx_crowd_kelvor_chants"];

    public List<Crowd_Sound_Specs> sounds_specs = [];
    public List<CrowdSFXManagerObserver> observers = [];
    public int PoolSize { get; set; } = 3;

    /// <summary>The places, and those of them that are heard.</summary>
    public List<Node> deactivePool => [.. Node.Children.Where(place => place.Get<Speaker>()?.IsPlaying == false)];
    public List<Node> activePool => [.. Node.Children.Where(place => place.Get<Speaker>()?.IsPlaying == true)];

    static ref float Volume => ref Attached.Value(1f, "CrowdVolume");
    public static float GetVolume() => Volume;

    public void SetVolume(float volume)
    {
        float before = Volume;
        Volume = MathF.Max(0.01f, volume);
        observers.ForEach(observer => observer.CrowdSFXManagerVolumeChanged(before, Volume));
        activePool.ForEach(source => source.Own<Speaker>().Volume *= Volume / before);
    }

    public void AddObserver(CrowdSFXManagerObserver observer) => observers.Add(observer);
    public void RemoveObserver(CrowdSFXManagerObserver observer) => observers.Remove(observer);

    /// <summary>One for each sound; null if the arena lacks it.</summary>
    public Crowd_Sound_Specs?[] sounds_specs_Ordered => Array.ConvertAll(strSounds, name => sounds_specs.Find(specs => name.Equals(specs.soundclip, StringComparison.OrdinalIgnoreCase)));
    public Crowd_Sound_Specs? GetSoundSpecs(CrowdSoundEffect sound) => sounds_specs_Ordered.ElementAtOrDefault((int)sound);
    public Node? PlaySound(CrowdSoundEffect sound) => PlaySoundAtPoint(sound, Vector3.Zero);

    /// <summary>Returns the node that plays it; null if the arena has no such sound.</summary>
    public Node? PlaySoundAtPoint(CrowdSoundEffect sound, Vector3 place)
    {
        if (GetSoundSpecs(sound) is not { } specs)
            return null;
        if (!specs.multiplePlay && IsAlreadyPlaying(sound, out Node? playing))
            return playing;

        Node source = deactivePool is [var idle, ..] ? idle : MakeSource();
        source.World = place;
        Speaker speaker = source.Own<Speaker>();
        (speaker.Sound, speaker.Volume) = (specs.soundclip!, specs.sound_volume * Volume);
        speaker.Play();
        return source;
    }

    public bool IsAlreadyPlaying(CrowdSoundEffect sound, out Node? source)
    {
        source = activePool.FirstOrDefault(node => node.Own<Speaker>().Sound == GetSoundSpecs(sound)?.soundclip);
        return source != null;
    }

    public void Stop(CrowdSoundEffect sound)
    {
        if (IsAlreadyPlaying(sound, out Node? source))
            source!.Own<Speaker>().Stop();
    }

    public void StopAll() => activePool.ForEach(source => source.Own<Speaker>().Stop());

    protected override void OnCreate()
    {
        SetVolume(Globals.gCrowdVol);
        sounds_specs.AddRange(Node.All<Crowd_Sound_Specs>(off: true));
        for (int i = 0; i < PoolSize; i++)
            MakeSource();
    }

    Node MakeSource()
    {
        Node source = new("SoundGO_empty", Node);
        source.Add<Speaker>();
        return source;
    }
}

/// <summary>Is told when the crowd becomes louder or softer.</summary>
public abstract class CrowdSFXManagerObserver
{
    public abstract void CrowdSFXManagerVolumeChanged(float oldVolume, float newVolume);
}

public enum CrowdSoundEffect { NoSound = -1, Crowd_Intro, Crowd_Ingame, Crowd_Chant }

/// <summary>A sound of the crowd, and how it is played. In a scene's file it stands beside or below the <see cref="CrowdSFXManager"/>.</summary>
public sealed class Crowd_Sound_Specs : Component
{
    public string? soundclip { get; set; }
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
