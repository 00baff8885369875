using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>Plays playlists, song after song, with a cross-fade in between.</summary>
public sealed class Music : Bus
{
    /// <summary>A playlist without songs.</summary>
    public const string Silence = "DUMMY_MUSIC";

    const float FadeInSeconds = 0.4f;   // of a song that joins another one of the same tempo
    const float FadeOutSeconds = 0.5f;
    const float Ahead = 0.2f;           // seconds before the last bar at which a change of songs is prepared

    readonly Dictionary<(string Playlist, string Place), int> _begun = [];      // how many songs of each playlist have begun
    Voice? _song;
    bool _loops;

    /// <summary>The name of the current playlist.</summary>
    public string Playlist { get; private set; } = "";

    /// <summary>Where the player is: a playlist can have songs of its own for a place.</summary>
    public string Place { get; set; } = "";

    public bool IsPlaying => Current != null && !Paused;

    /// <summary>Seconds in the current part: at its end the song may change.</summary>
    public float Position => Part.Position;

    /// <summary>Length of the current part in seconds.</summary>
    public float Length => Part.Length;

    /// <summary>Seconds of a cross-fade: chosen so that the next song begins with the last bar.</summary>
    public float Fade => _song == null ? 0 : _song.Song!.BarSeconds - Ahead;

    (float Position, float Length) Part
    {
        get
        {
            if (Current is not { Song: { } song, Position: var at })
                return default;

            if (at >= song.Seconds)
            {
                float back = song.LoopBar * song.BarSeconds;
                at = back + (at - song.Seconds) % (song.Seconds - back);
            }
            (float from, float to) = song.PartAt(at);
            return (at - from, to - from);
        }
    }

    Voice? Current
    {
        get
        {
            Follow();
            return _song;
        }
    }

    /// <summary>Changes to a playlist. If it is playing already, it goes on.</summary>
    public void Play(string playlist)
    {
        Voice? before = Current;
        if (playlist != Playlist || before == null)
        {
            Playlist = playlist;
            Begin(Now, before?.Song);
        }
        Paused = false;
    }

    /// <summary>Starts the playlist's next song on the beat where this one ends. A playlist's only song loops instead.</summary>
    internal void Follow()
    {
        while (!_loops && _song is { Song: { } song } voice && voice.Position >= song.Seconds)
            Begin(Now - voice.Position + song.Seconds);
    }

    /// <summary>Starts the playlist's next song.</summary>
    /// <param name="before">The song that it breaks into: if both have the same tempo, they are cross-faded.</param>
    void Begin(double moment, Song? before = null)
    {
        Song? song = Next(Playlist);
        _begun[(Playlist, Place)] = _begun.GetValueOrDefault((Playlist, Place)) + 1;
        Song? leader = song?.Leader switch
        {
            null => null,
            "" => before,
            var playlist => Next(playlist),
        };
        if (leader != null)
            song = song!.InStepWith(leader);
        bool keepsBeat = before != null && before.BarSeconds == song?.BarSeconds;
        foreach (Voice voice in Sounds.Living)
            if (voice.Bus == this)
                voice.Leave(keepsBeat ? Fade : FadeOutSeconds);
        _song = song == null ? null : new(this, moment, keepsBeat ? FadeInSeconds : 0) { Song = song };
        if (_song == null)
            return;

        _loops = song!.Loops && SongBook.Shipped.Playlist(Playlist, Place).Count == 1;
        Sounds.Start(_song);
    }

    /// <summary>A playlist's next song; null if it has none. A player who returns often does not always hear the same beginning.</summary>
    Song? Next(string playlist)
    {
        IReadOnlyList<Song> songs = SongBook.Shipped.Playlist(playlist, Place);
        if (songs.Count == 0)
            return null;

        (int round, int next) = Math.DivRem(_begun.GetValueOrDefault((playlist, Place)), songs.Count);
        return songs[next].BegunWith(round);
    }
}
