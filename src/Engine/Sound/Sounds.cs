using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>Plays the game's sounds. It runs in real time, with or without a loudspeaker.</summary>
public static class Sounds
{
    const float Together = 0.03f;   // seconds within which the same sound is not played twice

    sealed class Data
    {
        public readonly List<Voice> Voices = [];
        public readonly Dictionary<string, Bus> Buses = [];
        public readonly List<string> Expected = [];
    }

    public static Music Music => App.State<Music>();

    /// <summary>Whether a sound started in this step, music aside.</summary>
    public static bool HasBegun => Living.Exists(static voice => voice.Position == 0 && voice.Sound != null);

    /// <summary>How the names of sounds begin that should be preloaded. The mixer takes them from here.</summary>
    internal static List<string> Expected => App.State<Data>().Expected;

    internal static List<Voice> Living
    {
        get
        {
            List<Voice> voices = App.State<Data>().Voices;
            voices.RemoveAll(static voice => voice.IsOver);
            return voices;
        }
    }

    /// <summary>All that is playing now, music included. This also starts the music's next song when it is due.</summary>
    public static IReadOnlyList<Voice> Listen()
    {
        Music.Follow();
        return Living;
    }

    /// <summary>Plays a sound. A missing one is only logged.</summary>
    /// <param name="speaker">Where the sound comes from; null: the whole screen.</param>
    public static void Play(string name, Speaker? speaker = null)
    {
        if (Cookbook.Shipped.Sounds.GetValueOrDefault(name) is not { } sound)
            Log.Debug($"There is no sound {name}.");
        else if (!HasJustBegun(sound, speaker))
            Start(sound, speaker);
    }

    /// <summary>Ends all sounds of a group.</summary>
    public static void Stop(string group)
    {
        foreach (Voice voice in Living)
            if (voice.Sound?.Group == group)
                voice.Leave();
    }

    /// <summary>Ends all sounds of a bus, and resumes it if it was paused.</summary>
    public static void Abandon(string bus)
    {
        Bus left = Bus(bus);
        foreach (Voice voice in Living)
            if (voice.Bus == left)
                voice.Leave();
        left.Paused = false;
    }

    /// <summary>Preloads the sounds whose names begin so.</summary>
    public static void Expect(string beginning) => Expected.Add(beginning);

    /// <summary>The bus of this name, made on first use.</summary>
    public static Bus Bus(string name)
    {
        Dictionary<string, Bus> buses = App.State<Data>().Buses;
        return buses.TryGetValue(name, out Bus? bus) ? bus : buses[name] = new();
    }

    internal static void Start(Voice voice) => Living.Add(voice);

    static bool HasJustBegun(Recipe sound, Speaker? speaker)
    {
        foreach (Voice voice in Living)
            if (voice.Sound == sound && voice.Speaker == speaker && voice.Position < Together)
                return true;
        return false;
    }

    static void Start(Recipe sound, Speaker? speaker)
    {
        SoundGroup group = SoundGroup.Named(sound.Group);
        List<Voice> voices = Living;
        if (voices.Count(IsOfGroup) >= group.Voices)
            voices.RemoveAt(voices.FindIndex(IsOfGroup));        // voice stealing: the oldest one is replaced
        Bus bus = Bus(group.Bus);
        voices.Add(new(bus, bus.Now) { Sound = sound, Speaker = speaker });

        bool IsOfGroup(Voice voice) => voice.Sound is { Loops: false } other && other.Group == sound.Group;      // loops belong to a place
    }
}
