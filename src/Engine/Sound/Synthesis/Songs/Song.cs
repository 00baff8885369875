namespace Clankdown.Engine.Synthesis;

/// <summary>A piece as text: tracks, sections, an order.</summary>
public sealed class Song
{
    public const int Beats = 4;

    const float LeastPart = 12;   // seconds

    public required string File { get; init; }

    public string Name { get; set; } = "";

    /// <summary>The playlists that it belongs to.</summary>
    public IReadOnlyList<string> Playlists { get; set; } = [];

    /// <summary>Where it is played; empty: wherever no song is at home.</summary>
    public IReadOnlyList<string> Places { get; set; } = [];

    /// <summary>Whose beat and key it takes over: those of this playlist's next song, or, if empty, of the song that gives way to it. Null: it has its own.</summary>
    public string? Leader { get; set; }

    /// <summary>The sound group in which the game finds it as a sound; empty if it does not.</summary>
    public string Group { get; set; } = "";

    public float Tempo { get; set; } = 120;     // BPM

    /// <summary>Where the second half of a beat begins; 0.5 is even.</summary>
    public float Swing { get; set; } = 0.5f;

    public float Gain { get; set; } = 1;

    /// <summary>How much softer than it is made the game plays it, so that blows stand out.</summary>
    public float Level { get; set; } = 1;

    /// <summary>By how many seconds players miss the beat at most.</summary>
    public float Loose { get; set; } = 0.004f;

    public (float Size, float Seconds) Room { get; set; } = (1.5f, 0.8f);

    /// <summary>Steps a bar.</summary>
    public int Grid { get; set; } = 8;

    public int Seed { get; set; } = 1;

    public Scale Scale { get; set; } = Scale.Default;

    public List<Track> Tracks { get; private set; } = [];

    public List<Section> Order { get; private set; } = [];

    /// <summary>The section of the order to which it returns; -1: it ends.</summary>
    public int LoopFrom { get; set; } = -1;

    public int StepsPerBeat => Grid / Beats;

    public float BarSeconds => Beats * 60 / Tempo;

    public int Bars => BarsOf(Order.Count);

    public bool Loops => LoopFrom >= 0;

    /// <summary>The bar to which it returns when it is over.</summary>
    public int LoopBar => BarsOf(LoopFrom);

    /// <summary>Seconds of the first time through.</summary>
    public float Seconds => Bars * BarSeconds;

    /// <summary>Where the music may change for another song without breaking a thought: some sections together, in seconds.</summary>
    public (float From, float To) PartAt(float seconds)
    {
        float from = 0, to = 0;
        foreach (Section section in Order)
        {
            if (to - from >= LeastPart)
            {
                if (seconds < to)
                    break;
                from = to;
            }
            to += section.Chords.Length * BarSeconds;
        }
        return (from, to);
    }

    /// <summary>The same song, begun with another of its sections, if it goes round as a whole.</summary>
    public Song BegunWith(int section)
    {
        if (LoopFrom != 0)
            return this;

        Song song = (Song)MemberwiseClone();
        song.Order = [.. Order.Skip(section % Order.Count), .. Order.Take(section % Order.Count)];
        return song;
    }

    /// <summary>The same song, begun with what follows the part that is on at this moment.</summary>
    public Song After(float seconds)
    {
        float end = PartAt(seconds).To - BarSeconds / 2;
        int sections = 0;
        while (BarsOf(sections) * BarSeconds < end)
            sections++;
        return BegunWith(sections);
    }

    /// <summary>Number of bars in the first sections. Asked in every step of a fight, so it leaves no garbage.</summary>
    int BarsOf(int sections)
    {
        int bars = 0;
        for (int i = 0; i < sections; i++)
            bars += Order[i].Chords.Length;
        return bars;
    }

    /// <summary>The same song in the beat and the key of another one, in its own mode, and played a little differently.</summary>
    public Song InStepWith(Song leader)
    {
        Song song = (Song)MemberwiseClone();
        (song.Tempo, song.Scale, song.Seed) = (leader.Tempo, Scale.On(leader.Scale), leader.Seed);
        return song;
    }

    /// <summary>The same song with one track alone, for measuring.</summary>
    public Song Solo(Track track)
    {
        Song song = (Song)MemberwiseClone();
        song.Tracks = [track];
        return song;
    }
}
