using System.Collections.Concurrent;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine.Playing;

/// <summary>Audio streaming: plays a song while a worker makes it, a few bars ahead.</summary>
/// <param name="leader">A song of the same tempo that is playing already: this one joins on the beat and skips what it has missed.</param>
sealed class SongChannel(Synth synth, Song song, SongChannel? leader) : Channel(comesIn: leader != null)
{
    const int BarsAhead = 2;
    const float Level = 0.56f;      // -5 dB, so that blows stand out

    readonly ConcurrentQueue<float[]> _ready = [], _used = [];      // between producer and consumer: the worker and the sound card's thread
    SongChannel? _leader = leader;                // until it has joined
    Band? _band;
    Task _making = Task.CompletedTask;
    float[]? _bar;
    volatile float _position;
    volatile int _heard;                          // frames
    int _at;
    bool _isBroken;

    public float BarSeconds => song.BarSeconds;

    /// <summary>Seconds of the song that the sound card has played; null before it begins.</summary>
    public float? Heard => _heard == 0 ? null : _heard / (float)Dsp.Rate;

    /// <summary>Orders the next bars, unless enough are ready.</summary>
    /// <param name="position">Seconds since it should have begun.</param>
    /// <param name="waits">Blocks until they are there.</param>
    public void MakeAhead(float position, bool waits = false)
    {
        _position = position;
        if (_making.IsFaulted && !_isBroken)
            Log.Error(ContentError.Tell(_making.Exception!));
        _isBroken = _making.IsFaulted;
        if (_making.IsCompletedSuccessfully && _ready.Count < BarsAhead && _band?.IsOver != true)
            _making = Task.Run(MakeBar);
        if (waits)
            _making.Wait();
    }

    protected override bool Read(Span<float> stereo)
    {
        for (int i = 0; i < stereo.Length; i += 2)
        {
            if (_bar is not { } bar || _at == bar.Length)
            {
                if (!Turn())
                    return _band?.IsOver != true;
                bar = _bar!;
            }
            _heard++;
            if (_at < 0)
            {
                _at += 2;
                continue;
            }
            stereo[i] = Level * bar[_at];
            stereo[i + 1] = Level * bar[_at + 1];
            _at += 2;
        }
        return true;
    }

    /// <summary>Turns to the next bar, if it is ready.</summary>
    bool Turn()
    {
        if (!_ready.TryDequeue(out float[]? next))
            return false;

        _at = 0;
        if (_leader != null)
            Join(_leader, next.Length / 2);
        if (_bar is { } old)
            _used.Enqueue(old);
        _bar = next;
        return true;
    }

    /// <summary>Begins with the frame that is due now, exactly on the leader's beat.</summary>
    void Join(SongChannel leader, int bar)
    {
        int due = (int)(_position * Dsp.Rate);
        _heard = due + (int)Math.IEEERemainder(leader._heard - due, bar);
        _at = _heard % bar * 2;
        _leader = null;
    }

    void MakeBar()
    {
        _band ??= new(synth, song);
        if (!_used.TryDequeue(out float[]? bar))
            bar = new float[_band.BarFrames * 2];
        _band.Next(bar);
        _ready.Enqueue(bar);
    }
}
