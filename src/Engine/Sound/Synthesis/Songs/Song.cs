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

    /// <summary>The places where it is played; empty: everywhere that has no songs of its own.</summary>
    public IReadOnlyList<string> Places { get; set; } = [];

    /// <summary>The playlist whose next song sets its tempo and key; empty: the song that was playing before it; null: it has its own.</summary>
    public string? Leader { get; set; }

    public float Tempo { get; set; } = 120;     // BPM

    /// <summary>Where the second half of a beat begins; 0.5 is even.</summary>
    public float Swing { get; set; } = 0.5f;

    public float Gain { get; set; } = 1;

    public (float Size, float Seconds) Room { get; set; } = (1.5f, 0.8f);

    /// <summary>Steps a bar.</summary>
    public int Grid { get; set; } = 8;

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

    /// <summary>The part of the song at this time: some sections after which the music may change to another song. All in seconds.</summary>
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

    /// <summary>The same song, beginning with another of its sections, if it loops as a whole.</summary>
    public Song BegunWith(int section)
    {
        if (LoopFrom != 0)
            return this;

        Song song = (Song)MemberwiseClone();
        song.Order = [.. Order.Skip(section % Order.Count), .. Order.Take(section % Order.Count)];
        return song;
    }

    /// <summary>Number of bars in the first sections. Called in every step of a fight, so it must not allocate.</summary>
    int BarsOf(int sections)
    {
        int bars = 0;
        for (int i = 0; i < sections; i++)
            bars += Order[i].Chords.Length;
        return bars;
    }

    /// <summary>The same song in the tempo and key of another one, but in its own mode.</summary>
    public Song InStepWith(Song leader)
    {
        Song song = (Song)MemberwiseClone();
        song.Tempo = leader.Tempo;
        song.Scale = Scale.On(leader.Scale);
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
