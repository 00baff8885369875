namespace Clankdown.Engine.Synthesis;

/// <summary>A look-ahead limiter: keeps peaks below a ceiling by turning all channels down a moment before them.</summary>
public sealed class Limiter
{
    const float AheadSeconds = 0.0015f, ReleaseSeconds = 0.08f;

    readonly float _ceiling, _back;
    readonly float[] _delay, _wanted;
    readonly int _channels;
    int _at;
    float _gain = 1, _smooth = 1;

    public Limiter(int channels, float ceilingDb = -1)
    {
        _channels = channels;
        _ceiling = Dsp.FromDb(ceilingDb);
        Ahead = (int)(AheadSeconds * Dsp.Rate);
        _back = 1 - MathF.Exp(-1 / (ReleaseSeconds * Dsp.Rate));
        _delay = new float[Ahead * channels];
        _wanted = new float[Ahead];
        Array.Fill(_wanted, 1);
    }

    /// <summary>Its latency in frames.</summary>
    public int Ahead { get; }

    /// <summary>The deepest cut so far: much below 0.7 means that the music should be turned down instead.</summary>
    public float LeastGain { get; private set; } = 1;

    /// <summary>Works in place on interleaved samples.</summary>
    public void Run(Span<float> data)
    {
        float fall = 1 - MathF.Exp(-5f / Ahead);
        for (int from = 0; from < data.Length; from += _channels)
        {
            Span<float> frame = data.Slice(from, _channels);
            _wanted[_at] = Wanted(frame);
            _gain = Follow(_wanted[_at]);
            _smooth += (_gain - _smooth) * (_gain < _smooth ? fall : 0.05f);
            LeastGain = MathF.Min(LeastGain, _smooth);
            for (int c = 0; c < _channels; c++)
            {
                ref float late = ref _delay[_at * _channels + c];
                float y = late * _smooth;
                late = frame[c];
                frame[c] = Math.Clamp(y, -_ceiling, _ceiling);
            }
            _at = _at + 1 == Ahead ? 0 : _at + 1;
        }
    }

    float Wanted(ReadOnlySpan<float> frame)
    {
        float peak = 0;
        foreach (float x in frame)
            peak = MathF.Max(peak, MathF.Abs(x));
        return peak > _ceiling ? _ceiling / peak : 1;
    }

    float Follow(float wanted)
    {
        if (wanted <= _gain)
            return wanted;

        float least = 1;                     // for all frames in the delay
        foreach (float other in _wanted)
            least = MathF.Min(least, other);
        return least <= _gain ? least : _gain + (least - _gain) * _back;
    }
}
