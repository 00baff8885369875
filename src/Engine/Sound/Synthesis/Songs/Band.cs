namespace Clankdown.Engine.Synthesis;

/// <summary>
/// The sequencer of the procedural music: plays a song bar by bar for ever. Tails ring on over bar lines and over the loop, so there is no seam to hear.
/// </summary>
public sealed class Band
{
    readonly Synth _synth;
    readonly Song _song;
    readonly Stem _stem;
    readonly Limiter _limiter = new(2);
    IReadOnlyList<Note> _notes;
    int _next, _bar, _bars, _pass;

    public Band(Synth synth, Song song)
    {
        foreach (Track track in song.Tracks)
            if (!synth.Book.Kinds.ContainsKey(track.Instrument))
                throw new ContentError(track.Where, $"there is no instrument \"{track.Instrument}\"");
        (_synth, _song) = (synth, song);
        BarFrames = (int)MathF.Round(song.BarSeconds * Dsp.Rate);
        _stem = new(song, BarFrames);
        _notes = Performer.Play(song);
        _bars = song.Bars;
    }

    public int BarFrames { get; }

    /// <summary>Whether the piece has ended and its tail has died away.</summary>
    public bool IsOver => !_song.Loops && _bar > _bars + TailBars;

    /// <summary>The largest gain reduction of the limiter, in dB.</summary>
    public float Squeezed => -Dsp.ToDb(_limiter.LeastGain);

    int TailBars => (int)MathF.Ceiling(3 / _song.BarSeconds);

    /// <summary>Writes one bar (interleaved stereo). After the last bar of a piece without loop: its tail.</summary>
    public void Next(Span<float> stereo)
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
        _stem.Take(stereo, _song.Gain);
        foreach (ref float sample in stereo)
            sample = Dsp.Soft(sample);      // a little saturation rounds the peaks of the drums, so that the limiter seldom has to work
        _limiter.Run(stereo);
    }

    void Play(in Note note)
    {
        Track track = note.Track;
        int at = Math.Clamp((int)((note.Start - note.Bar * _song.BarSeconds) * Dsp.Rate), 0, BarFrames - 1);
        float gain = track.Gain * note.Velocity;
        if (track.Spread <= 0)
        {
            AddTone(note, 0, at, gain, track.Pan);
        }
        else
        {
            AddTone(note, 0, at, gain * 0.7071f, track.Pan - track.Spread);
            AddTone(note, 1, at, gain * 0.7071f, track.Pan + track.Spread);
        }
    }

    void AddTone(in Note note, uint player, int at, float gain, float pan)
    {
        float hz = note.Track.Reading == Reading.Drum ? _song.Scale.DrumHz : Scale.Hz(note.Pitch);
        using MixBuffer tone = _synth.Note(note.Track.Instrument, hz, note.Seconds, note.Velocity, Seed(note) + player * 50021);
        _stem.Add(tone.Samples, at, gain, pan, note.Track.Send);
    }

    uint Seed(in Note note) => (uint)(note.Bar * 131 + note.Pitch * 7 + note.Step * 17 + _pass * 7001 + 1);
}
