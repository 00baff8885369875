using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>Plays playlists, song after song, each mixed into the next.</summary>
public sealed class Music : Bus
{
    const float ComingSeconds = 0.4f;   // a song that follows another one
    const float EndingSeconds = 0.5f;

    readonly Dictionary<string, int> _next = [];   // of each playlist, where it goes on next time
    SoundSource[] _songs = [];
    Voice? _song;

    /// <summary>The name of the one on.</summary>
    public string Playlist { get; private set; } = "";

    public bool IsPlaying => Current != null && !Paused;

    /// <summary>Seconds in the song.</summary>
    public float Position => Current is { } song ? Place(song) : 0;

    /// <summary>Seconds of the song.</summary>
    public float Length => Current?.Source.Song?.Seconds ?? 0;

    /// <summary>Seconds in which one song is mixed into the next.</summary>
    public float Fade { get; set; } = 1.5f;

    /// <summary>From 0, its calm mix, to 1, the full one. It follows slowly.</summary>
    public float Heat { get; set; }

    Voice? Current
    {
        get
        {
            Follow();
            return _song;
        }
    }

    /// <summary>Changes to a playlist, from its first step on or only by name. One that plays already goes on.</summary>
    public void Play(string playlist, bool start = true)
    {
        bool goesOn = start && playlist == Playlist && _song != null;
        Playlist = playlist;
        if (!start)
            return;
        Paused = false;
        if (goesOn)
            return;
        _songs = SoundTable.Shipped.Playlist(playlist);
        bool follows = EndAll(Fade);
        Begin(Now, follows);
    }

    public void Stop()
    {
        EndAll();
        _songs = [];
        Paused = false;
    }

    /// <summary>A song as a sound: it ends when music starts or is stopped.</summary>
    internal void PlayOnce(SoundSource song, string group)
    {
        EndAll();
        Sounds.Start(new Voice(song, this, Now) { Group = group });
    }

    /// <summary>Goes on with the next song where this one ends.</summary>
    internal void Follow()
    {
        while (_song is { } song && !IsEndless(song) && song.Position >= song.Source.Song!.Seconds - Fade)
        {
            double due = Now - song.Position + Math.Max(song.Source.Song.Seconds - Fade, 1);
            song.Leave(Fade);
            Begin(due, follows: true);
        }
    }

    /// <summary>A playlist of one song that loops by itself.</summary>
    bool IsEndless(Voice song) => _songs.Length == 1 && song.Source.Loops;

    void Begin(double moment, bool follows)
    {
        _song = null;
        if (_songs.Length == 0)
            return;
        int next = _next.GetValueOrDefault(Playlist);
        _next[Playlist] = (next + 1) % _songs.Length;
        _song = new(_songs[next], this, moment, loops: true, follows ? ComingSeconds : 0);
        Sounds.Start(_song);
    }

    /// <summary>Answers whether there was any.</summary>
    bool EndAll(float seconds = EndingSeconds)
    {
        _song = null;
        bool any = false;
        foreach (Voice voice in Sounds.Living)
            if (voice.Bus == this)
            {
                voice.Leave(seconds);
                any = true;
            }
        return any;
    }

    static float Place(Voice voice)
    {
        Song song = voice.Source.Song!;
        float from = song.LoopBar * song.BarSeconds;
        return voice.Position < song.Seconds ? voice.Position : from + (voice.Position - song.Seconds) % (song.Seconds - from);
    }
}
