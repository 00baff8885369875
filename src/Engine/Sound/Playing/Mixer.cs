using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine.Playing;

/// <summary>
/// The audio mixer: turns everything that sounds in a game into one stream of samples. The game's thread calls <see cref="Follow"/> for each frame;
/// <see cref="Fill"/> may run on a thread of its own and never blocks.
/// </summary>
/// <param name="waits">Whether to wait for sounds that are still being made, for recordings that need not run in real time.</param>
public sealed class Mixer(SampleCache cache, bool waits = false)
{
    const int Block = 256;       // samples within which a voice reaches its target volume
    const float Late = 0.1f;     // seconds; a sound that was ready later than this skips what it has missed
    const float CeilingDb = -1;

    readonly Synth _synth = new(Cookbook.Shipped);
    readonly Dictionary<Voice, Channel> _channels = [];
    readonly Dictionary<Recipe, int> _played = [];      // the number of takes that were heard of each sound
    readonly List<Voice> _gone = [];
    readonly Random _random = new(0);
    readonly Limiter _limiter = new(2, CeilingDb);
    volatile Channel[] _playing = [];

    /// <summary>Updates what should be heard now.</summary>
    public void Follow(IReadOnlyList<Voice> voices)
    {
        if (Sounds.Expected.Count > 0)
            PrepareExpected();
        bool changed = false;
        for (int i = 0; i < voices.Count; i++)
        {
            Voice voice = voices[i];
            if (!_channels.TryGetValue(voice, out Channel? channel))
            {
                if (Open(voice) is not { } opened)
                    continue;
                _channels[voice] = channel = opened;
                changed = true;
            }
            channel.Set(voice.Volume, voice.Side, voice.Paused);
            if (channel is SongChannel song)
                KeepUp(song, voice);
        }
        _gone.Clear();
        foreach (var (voice, channel) in _channels)
            if (!Contains(voices, voice) && channel.Leave())
                _gone.Add(voice);
        foreach (Voice voice in _gone)
            changed |= _channels.Remove(voice);
        if (changed)
            _playing = [.. _channels.Values];
    }

    /// <summary>The next samples for the loudspeaker, interleaved stereo.</summary>
    public void Fill(Span<float> stereo)
    {
        stereo.Clear();
        Channel[] playing = _playing;
        for (int from = 0; from < stereo.Length; from += Block * 2)
        {
            Span<float> block = stereo[from..Math.Min(from + Block * 2, stereo.Length)];
            foreach (Channel channel in playing)
                if (!channel.IsOver)
                    channel.AddTo(block);
        }
        _limiter.Run(stereo);
    }

    void PrepareExpected()
    {
        string[] beginnings = [.. Sounds.Expected];
        Sounds.Expected.Clear();
        cache.Prepare(Cookbook.Shipped.Sounds.Values.Where(sound => beginnings.Any(sound.Name.StartsWith)));
    }

    /// <summary>A slow frame delays the game but not the music, so the song's position is taken from the sound card.</summary>
    void KeepUp(SongChannel song, Voice voice)
    {
        if (song.Heard is { } heard)
            voice.Follow(heard);
        song.MakeAhead(voice.Position, waits);
    }

    /// <summary>Null while its samples are being made.</summary>
    Channel? Open(Voice voice)
    {
        if (voice.Sound is not { } sound)
        {
            SongChannel? sameTempo = _channels.Values.OfType<SongChannel>().LastOrDefault(other => other.BarSeconds == voice.Song!.BarSeconds);
            return new SongChannel(_synth, voice.Song!, sameTempo);
        }
        if (cache.Find(sound, waits) is not { } takes || Invite(sound) is not { } guests)
            return null;

        short[] left = NextTake(sound, takes), right = sound.IsWide ? NextTake(sound, takes) : left;
        int missed = voice.Position < Late ? 0 : (int)(voice.Position * voice.Pitch * Dsp.Rate);
        return new SampleChannel(left, right, sound.Loops, Math.Min(missed, left.Length), voice.Pitch) { Guests = guests };
    }

    /// <summary>The other sounds that are heard in this one; null until all of them are made.</summary>
    Guest[]? Invite(Recipe sound)
    {
        List<Guest> guests = [];
        foreach (var (guest, least, most) in sound.Guests)
            if (cache.Find(guest, waits) is { } takes)
                guests.Add(new(takes, least, most, new(_random.Next())));
            else
                return null;
        return [.. guests];
    }

    short[] NextTake(Recipe sound, short[][] takes)
    {
        int played = _played.GetValueOrDefault(sound);
        _played[sound] = played + 1;
        return takes[played % takes.Length];
    }

    static bool Contains(IReadOnlyList<Voice> voices, Voice voice)
    {
        for (int i = 0; i < voices.Count; i++)
            if (voices[i] == voice)
                return true;
        return false;
    }
}
