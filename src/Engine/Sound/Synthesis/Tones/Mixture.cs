namespace Clankdown.Engine.Synthesis;

/// <summary>All layers of a recipe mixed together, before mastering.</summary>
sealed class Mixture : IDisposable
{
    const float Silence = 0.0006f;
    const float Rumble = 28;       // Hz below which nobody hears anything

    public readonly MixBuffer Layers = new();

    /// <summary>Loudness of the loudest 0.4 s, in LUFS; null: as loud as the peak allows.</summary>
    public float? Loudness;

    public float PeakDb = -1;
    public Loop? Loop;

    /// <summary>Mastering: filters out rumble, sets the loudness, limits peaks and trims silence. The result is valid until this is disposed.</summary>
    public ReadOnlySpan<float> Finish()
    {
        Span<float> s = Layers.Samples;
        Shaper.LowCut(s, Rumble);
        if (Loop is { } loop)
            s = loop.Close(s);
        float top = Dsp.FromDb(Meter.Peak(s));
        if (top < 1e-6f)
            return s;

        float gain = Loudness is { } wanted ? Dsp.FromDb(wanted - Meter.Momentary(s)) : Dsp.FromDb(PeakDb) / top;
        foreach (ref float x in s)
            x *= gain;
        if (top * gain > Dsp.FromDb(PeakDb))
            s = Limit(s);
        return Loop == null ? Trim(s) : s;
    }

    public void Dispose() => Layers.Dispose();

    Span<float> Limit(Span<float> s)
    {
        Limiter limiter = new(1, PeakDb);
        int length = s.Length + limiter.Ahead;
        Span<float> longer = Layers.Scratch((length + 1f) / Dsp.Rate)[..length];
        s.CopyTo(longer);
        limiter.Run(longer);
        return longer[limiter.Ahead..];
    }

    static Span<float> Trim(Span<float> s)
    {
        int first = 0, last = s.Length - 1;
        while (first < last && MathF.Abs(s[first]) < Silence)
            first++;
        while (last > first && MathF.Abs(s[last]) < Silence)
            last--;
        s = s[first..(last + 1)];
        Shaper.FadeOut(s, Math.Min(s.Length / 2, 480));
        for (int i = 0; i < Math.Min(12, s.Length); i++)
            s[i] *= (i + 1) / 13f;
        return s;
    }
}
