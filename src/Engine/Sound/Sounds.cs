namespace Clankdown.Engine;

/// <summary>Plays the game's sounds. It runs in real time, with or without a loudspeaker.</summary>
public static class Sounds
{
    const int MostVoices = 24;
    const float Together = 0.03f;   // seconds within which the same sound is not played twice

    sealed class Data
    {
        public readonly List<Voice> Voices = [];
        public readonly Dictionary<string, Bus> Buses = [];
        public readonly Dictionary<(string Group, string Name), SoundSource?> Added = [];
        public readonly List<string> Expected = [];
    }

    public static Music Music => App.State<Music>();

    /// <summary>Whether a sound started in this step, music aside.</summary>
    public static bool HasBegun => Living.Exists(static voice => voice.Position == 0 && voice.Source.Song == null);

    internal static List<Voice> Living
    {
        get
        {
            List<Voice> voices = App.State<Data>().Voices;
            voices.RemoveAll(static voice => voice.IsOver);
            return voices;
        }
    }

    /// <summary>All that is playing now, music included. This also updates the music: its next song and its ducking.</summary>
    public static IReadOnlyList<Voice> Listen()
    {
        Music.Follow();
        List<Voice> voices = Living;
        Music.Hush(voices.Count == 0 ? 0 : voices.Max(static voice => SoundTable.Shipped.Group(voice.Group).Hushes));
        return voices;
    }

    /// <summary>Plays one variation of a group. A missing one is logged; if no group has a sound of that name, only with <c>--verbose</c>.</summary>
    /// <param name="speaker">Where the sound comes from; null: the whole screen.</param>
    public static void Play(string group, string name, Speaker? speaker = null)
    {
        if (!App.State<Data>().Added.TryGetValue((group, name), out SoundSource? source))
            source = SoundTable.Shipped.Find(group, name, speaker?.Owner ?? "");
        if (source?.Song != null)
            Music.PlayOnce(source, group);
        else if (source == null)
            ReportMissing(group, name);
        else if (!HasJustBegun(source, speaker))
            Start(source, group, speaker);
    }

    /// <summary>Ends all sounds of a group.</summary>
    public static void Stop(string group)
    {
        foreach (Voice voice in Living)
            if (voice.Group == group)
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

    /// <summary>Registers a variation; the last part of the path is the name of its recipe.</summary>
    public static void Add(string group, string name, string path) => App.State<Data>().Added[(group, name)] = SoundTable.Shipped.Find(path);

    /// <summary>Preloads the sounds whose names begin with this owner's.</summary>
    public static void Expect(string owner)
    {
        if (!Expected.Contains(owner))
            App.State<Data>().Expected.Add(owner);
    }

    /// <summary>The bus of this name, made on first use.</summary>
    public static Bus Bus(string name)
    {
        Dictionary<string, Bus> buses = App.State<Data>().Buses;
        return buses.TryGetValue(name, out Bus? bus) ? bus : buses[name] = new();
    }

    internal static void Start(Voice voice) => Living.Add(voice);

    internal static Bus BusOf(SoundSource source)
    {
        string group = source.Recipe?.Groups.FirstOrDefault() ?? "";
        return Bus(SoundTable.Shipped.Group(group).Bus);
    }

    internal static IReadOnlyList<string> Expected => App.State<Data>().Expected;

    static void ReportMissing(string group, string name)
    {
        string others = string.Join(", ", SoundTable.Shipped.GroupsWith(name));
        if (others == "")
            Log.Debug($"Group {group} has no sound {name}.");
        else
            Log.Warning($"Group {group} has no sound {name}: it stands in {others}.");
    }

    static bool HasJustBegun(SoundSource source, Speaker? speaker)
    {
        foreach (Voice voice in Living)
            if (voice.Source == source && voice.Speaker == speaker && voice.Position < Together)
                return true;
        return false;
    }

    static void Start(SoundSource source, string group, Speaker? speaker)
    {
        SoundGroup kind = SoundTable.Shipped.Group(group);
        Bus bus = Bus(kind.Bus);
        List<Voice> voices = Living;
        int replaced = -1;                                                      // voice stealing: the oldest one is replaced
        if (voices.Count(voice => voice.Group == group) >= kind.Voices)
            replaced = voices.FindIndex(voice => voice.Group == group);
        else if (voices.Count >= MostVoices)
            replaced = voices.FindIndex(static voice => voice.Group != "");
        if (replaced >= 0)
            voices.RemoveAt(replaced);
        voices.Add(new(source, bus, bus.Now, speaker: speaker) { Group = group });
        if (kind.Heat > 0)
            Music.Warm(kind.Heat);
    }
}
