using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>Plays playlists, song after song, with a cross-fade in between.</summary>
public sealed class Music : Bus
{
    const float FadeInSeconds = 0.4f;   // of a song that joins another one of the same tempo
    const float FadeOutSeconds = 0.5f;
    const float FanfareSeconds = 0.15f; // fade-out of the music when a fanfare begins
    const float UsualFade = 1.5f;
    const float Ahead = 0.2f;           // seconds before the last bar at which a change of songs is prepared
    const float Cooling = 1 / 10f;      // heat lost in a second
    const float HushSpeed = 16;         // dB a second

    readonly Dictionary<(string Playlist, string Place), int> _next = [];   // the index of each playlist's next song
    readonly Dictionary<(string Playlist, string Place), Song> _left = [];  // the rest of each playlist's song that was interrupted
    SoundSource[] _songs = [];
    Voice? _song;
    (float Amount, double Moment) _heat;
    (float Db, double Moment) _hush;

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
    public float Fade => _song?.Source.Song is { } song ? Math.Max(song.BarSeconds - Ahead, Ahead) : UsualFade;

    /// <summary>Adaptive music: how full the mix is, from 0, calm, to 1. Exciting sounds heat the music up, and it cools down by itself.</summary>
    public float Heat => Math.Max(_heat.Amount - (float)(Now - _heat.Moment) * Cooling, LeastHeat);

    /// <summary>The least heat.</summary>
    public float LeastHeat { get; set; }

    internal override float Loudness => Volume * Dsp.FromDb(-_hush.Db);

    (float Position, float Length) Part
    {
        get
        {
            if (Current is not { Source.Song: { } song } voice)
                return default;

            float at = SecondsInto(voice, song);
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
    /// <param name="start">False: only sets <see cref="Playlist"/>, and the current song goes on.</param>
    /// <param name="returns">Resume the playlist's song that another playlist has interrupted, with its next part.</param>
    public void Play(string playlist, bool start = true, bool returns = false)
    {
        bool goesOn = start && playlist == Playlist && _song != null;
        Song? left = Current?.Source.Song;
        if (!goesOn && left != null)
            _left[(Playlist, Place)] = left.After(SecondsInto(_song!, left));
        Playlist = playlist;
        if (!start)
            return;

        Paused = false;
        if (goesOn)
            return;

        _songs = SoundTable.Shipped.Playlist(playlist, Place);
        Song? rest = returns ? _left.GetValueOrDefault((playlist, Place)) : null;
        bool follows = EndAll(Fade);
        Begin(Now, follows, rest, left);
    }

    public void Stop()
    {
        EndAll();
        _songs = [];
        Paused = false;
    }

    internal void Warm(float amount) => _heat = (Math.Min(Heat + amount, 1), Now);

    /// <summary>A song used as a sound effect: it ends when music starts or stops.</summary>
    internal void PlayOnce(SoundSource song, string group)
    {
        EndAll(FanfareSeconds);
        Sounds.Start(new Voice(song, this, Now) { Group = group });
    }

    /// <summary>Starts the playlist's next song on the beat where this one ends.</summary>
    internal void Follow()
    {
        while (_song is { } song && IsOver(song))
        {
            song.Leave(FadeOutSeconds);
            Begin(Now - song.Position + song.Source.Song!.Seconds, follows: false);
        }
    }

    /// <summary>Whether the next song is due. A playlist's only song loops instead.</summary>
    bool IsOver(Voice song)
    {
        bool loops = song.Source.Loops && _songs.Length == 1;
        return !loops && song.Position >= song.Source.Song!.Seconds;
    }

    void Begin(double moment, bool follows, Song? rest = null, Song? left = null)
    {
        _song = null;
        if (_songs.Length == 0)
            return;

        SoundSource source = rest == null ? Next() : SoundSource.Of(rest);
        Song? leader = source.Song!.Leader switch
        {
            null => null,
            "" => left,
            var playlist => Coming(playlist)?.Song,
        };
        if (leader != null)
            source = SoundSource.Of(source.Song.InStepWith(leader));
        bool keepsBeat = follows && source.Song!.BarSeconds == left?.BarSeconds;
        if (!keepsBeat)
            EndAll();       // two songs of different tempo cannot be mixed
        _song = new(source, this, moment, loops: true, keepsBeat ? FadeInSeconds : 0);
        Sounds.Start(_song);
    }

    SoundSource Next()
    {
        SoundSource song = Coming(Playlist)!;
        _next[(Playlist, Place)] = _next.GetValueOrDefault((Playlist, Place)) + 1;
        return song;
    }

    /// <summary>A playlist's next song; null if it has none. A player who returns often does not always hear the same beginning.</summary>
    SoundSource? Coming(string playlist)
    {
        SoundSource[] songs = SoundTable.Shipped.Playlist(playlist, Place);
        if (songs is [])
            return null;

        (int round, int next) = Math.DivRem(_next.GetValueOrDefault((playlist, Place)), songs.Length);
        return round > 0 ? SoundSource.Of(songs[next].Song!.BegunWith(round)) : songs[next];
    }

    /// <summary>Seconds from the beginning of the song, however often it has looped.</summary>
    static float SecondsInto(Voice voice, Song song)
    {
        float back = song.LoopBar * song.BarSeconds, at = voice.Position;
        return at < song.Seconds ? at : back + (at - song.Seconds) % (song.Seconds - back);
    }

    /// <summary>Ducking: turns the music down while something more important sounds, and up again.</summary>
    internal void Hush(float db)
    {
        float most = (float)(Now - _hush.Moment) * HushSpeed;
        _hush = (_hush.Db + Math.Clamp(db - _hush.Db, -most, most), Now);
    }

    /// <summary>Fades out all songs. Returns whether there was any.</summary>
    bool EndAll(float seconds = FadeOutSeconds)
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
}
