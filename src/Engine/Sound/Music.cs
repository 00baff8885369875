using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine;

/// <summary>Plays playlists, song after song, with a cross-fade in between.</summary>
public sealed class Music : Bus
{
    const float ComingSeconds = 0.4f;   // of a song that is mixed into another one of its beat
    const float EndingSeconds = 0.5f;
    const float GivingWay = 0.15f;      // seconds for which one hears the old song beside a fanfare
    const float UsualFade = 1.5f;
    const float Ahead = 0.2f;           // the change of songs is prepared this much earlier
    const float Cooling = 1 / 10f;      // a second
    const float HushSpeed = 16;         // dB a second

    readonly Dictionary<(string Playlist, string Place), int> _next = [];   // where each goes on next time
    readonly Dictionary<(string Playlist, string Place), Song> _left = [];  // of each that had to give way to another, what was still to come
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

    /// <summary>Seconds of the part that is on.</summary>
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

    /// <summary>Changes to a playlist, at its first step or only by name. One that is playing already goes on.</summary>
    /// <param name="returns">Go back to the song that had to give way to another playlist, at the part that was next.</param>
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
        EndAll(GivingWay);
        Sounds.Start(new Voice(song, this, Now) { Group = group });
    }

    /// <summary>Starts the playlist's next song on the beat where this one ends.</summary>
    internal void Follow()
    {
        while (_song is { } song && !(song.Source.Loops && _songs.Length == 1) && song.Position >= song.Source.Song!.Seconds)
        {
            song.Leave(EndingSeconds);
            Begin(Now - song.Position + song.Source.Song.Seconds, follows: false);
        }
    }

    void Begin(double moment, bool follows, Song? rest = null, Song? left = null)
    {
        _song = null;
        if (_songs.Length == 0)
            return;

        SoundSource source = rest == null ? Next() : SoundSource.Of(rest);
        Song? leader = source.Song!.Leader is "" ? left : source.Song.Leader is { } playlist ? Coming(playlist)?.Song : null;
        if (leader != null)
            source = SoundSource.Of(source.Song.InStepWith(leader));
        bool keepsBeat = follows && source.Song!.BarSeconds == left?.BarSeconds;
        if (!keepsBeat)
            EndAll();       // two beats at once are noise, and the first one of the new song wants to be heard
        _song = new(source, this, moment, loops: true, keepsBeat ? ComingSeconds : 0);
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

    /// <summary>From its beginning, however often it has gone round.</summary>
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

    /// <summary>Returns whether there was any.</summary>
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
}
