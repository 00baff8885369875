using System.Collections.Concurrent;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Engine.Playing;

/// <summary>Audio streaming: plays a song while a worker makes it, a few bars ahead.</summary>
/// <param name="leader">A song of the same tempo that is playing already: this one joins on the beat and skips what it has missed.</param>
sealed class SongChannel(Synth synth, Song song, SongChannel? leader) : Channel(comesIn: leader != null)
{
    const int BarsAhead = 2;
    const float Level = 0.56f;      // -5 dB, so that blows stand out
    const float HeatStep = 1f / (4 * Dsp.Rate);   // from the calm mix to the full one in 4 s

    readonly record struct Bar(float[] Calm, float[] Full);

    readonly ConcurrentQueue<Bar> _ready = [], _used = [];      // between producer and consumer: the worker and the sound card's thread
    SongChannel? _leader = leader;                // until it has joined
    Band? _band;
    Task _making = Task.CompletedTask;
    Bar? _bar;
    volatile float _heat, _position;
    volatile int _heard;                          // frames
    float _heatNow;
    int _at;
    bool _isBroken;

    public float BarSeconds => song.BarSeconds;

    /// <summary>Seconds of the song that the sound card has played; null before it begins.</summary>
    public float? Heard => _heard == 0 ? null : _heard / (float)Dsp.Rate;

    /// <summary>Orders the next bars, unless enough are ready.</summary>
    /// <param name="heat">How much of the full mix is heard, 0 to 1.</param>
    /// <param name="position">Seconds since it should have begun.</param>
    /// <param name="waits">Blocks until they are there.</param>
    public void MakeAhead(float heat, float position, bool waits = false)
    {
        (_heat, _position) = (heat, position);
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
            if (_bar is not { } bar || _at == bar.Calm.Length)
            {
                if (!Turn())
                    return _band?.IsOver != true;
                bar = _bar!.Value;
            }
            _heard++;
            if (_at < 0)
            {
                _at += 2;
                continue;
            }
            _heatNow += Math.Clamp(_heat - _heatNow, -HeatStep, HeatStep);
            stereo[i] = Level * float.Lerp(bar.Calm[_at], bar.Full[_at], _heatNow);
            stereo[i + 1] = Level * float.Lerp(bar.Calm[_at + 1], bar.Full[_at + 1], _heatNow);
            _at += 2;
        }
        return true;
    }

    /// <summary>Turns to the next bar, if it is ready.</summary>
    bool Turn()
    {
        if (!_ready.TryDequeue(out Bar next))
            return false;

        _at = 0;
        if (_leader != null)
            Join(_leader, next.Calm.Length / 2);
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
        if (!_used.TryDequeue(out Bar bar))
            bar = new(new float[_band.BarFrames * 2], new float[_band.BarFrames * 2]);
        _band.Next(bar.Calm, bar.Full);
        _ready.Enqueue(bar);
    }
}
