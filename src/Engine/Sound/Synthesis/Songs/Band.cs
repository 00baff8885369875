namespace Clankdown.Engine.Synthesis;

/// <summary>
/// The sequencer of the procedural music: plays a song bar by bar for ever, as two complete mixes, calm and full with the hot tracks.
/// The game cross-fades between them; since both are limited by themselves, nothing between them can clip either. Tails ring on over
/// bar lines and over the loop, so there is no seam to hear.
/// </summary>
public sealed class Band
{
    readonly Synth _synth;
    readonly Song _song;
    readonly Stem _cool, _hot;
    readonly Limiter _calmLimit = new(2), _fullLimit = new(2);
    IReadOnlyList<Note> _notes;
    int _next, _bar, _bars, _pass;

    public Band(Synth synth, Song song)
    {
        foreach (Track track in song.Tracks)
            if (!synth.Book.Kinds.ContainsKey(track.Instrument))
                throw new ContentError(track.Where, $"there is no instrument \"{track.Instrument}\"");
        (_synth, _song) = (synth, song);
        BarFrames = (int)MathF.Round(song.BarSeconds * Dsp.Rate);
        _cool = new(song, BarFrames);
        _hot = new(song, BarFrames);
        _notes = Performer.Play(song);
        _bars = song.Bars;
    }

    public int BarFrames { get; }

    /// <summary>Whether the piece has ended and its tail has died away.</summary>
    public bool IsOver => !_song.Loops && _bar > _bars + TailBars;

    /// <summary>The largest gain reduction of the limiters, in dB.</summary>
    public float Squeezed => -Dsp.ToDb(MathF.Min(_calmLimit.LeastGain, _fullLimit.LeastGain));

    int TailBars => (int)MathF.Ceiling(3 / _song.BarSeconds);

    /// <summary>Writes one bar of both mixes (interleaved stereo). After the last bar of a piece without loop: its tail.</summary>
    public void Next(Span<float> calm, Span<float> full)
    {
        if (_bar == _bars && _song.Loops)
        {
            _notes = Performer.Play(_song, ++_pass);
            _bars = _song.Bars - _song.LoopBar;
            _next = _bar = 0;
        }
        for (; _next < _notes.Count && _notes[_next].Bar == _bar; _next++)
            Play(_notes[_next]);
        _bar++;
        _cool.Take(calm, _song.Gain);
        _hot.Take(full, _song.Gain);
        for (int i = 0; i < full.Length; i++)
        {
            // a little saturation rounds the peaks of the drums, so that the limiter seldom has to work
            full[i] = Dsp.Soft(full[i] + calm[i]);
            calm[i] = Dsp.Soft(calm[i]);
        }
        _calmLimit.Run(calm);
        _fullLimit.Run(full);
    }

    void Play(in Note note)
    {
        Track track = note.Track;
        Stem stem = track.IsHot ? _hot : _cool;
        int at = Math.Clamp((int)((note.Start - note.Bar * _song.BarSeconds) * Dsp.Rate), 0, BarFrames - 1);
        float gain = track.Gain * note.Velocity;
        if (track.Spread <= 0)
        {
            AddTone(note, 0, stem, at, gain, track.Pan);
        }
        else
        {
            AddTone(note, 0, stem, at, gain * 0.7071f, track.Pan - track.Spread);
            AddTone(note, 1, stem, at, gain * 0.7071f, track.Pan + track.Spread);
        }
    }

    void AddTone(in Note note, uint player, Stem stem, int at, float gain, float pan)
    {
        float hz = note.Track.Reading == Reading.Drum ? _song.Scale.DrumHz : Scale.Hz(note.Pitch);
        using MixBuffer tone = _synth.Note(note.Track.Instrument, hz, note.Seconds, note.Velocity, Seed(note) + player * 50021);
        stem.Add(tone.Samples, at, gain, pan, note.Track.Send);
    }

    uint Seed(in Note note) => (uint)(note.Bar * 131 + note.Pitch * 7 + note.Step * 17 + _pass * 7001 + 1);
}
