namespace Clankdown.Engine.Synthesis;

/// <summary>The last steps of a sound, once everything is mixed: filters out rumble, sets the loudness, limits peaks and trims silence.</summary>
static class Mastering
{
    const float Silence = 0.0006f;
    const float PeakDb = -1;
    const float Rumble = 28;        // Hz below which nobody hears anything
    const float Fold = 0.1f;        // the share of a loop for which its end is cross-faded into its beginning

    /// <summary>The result is valid until the mix is disposed.</summary>
    public static ReadOnlySpan<float> Finish(MixBuffer mix, Patch patch)
    {
        Span<float> s = mix.Samples;
        Shaper.LowCut(s, Rumble);
        if (patch.Loop > 0)
            s = Close(s, (int)(patch.Loop * Dsp.Rate), (int)(patch.Loop * Fold * Dsp.Rate));
        float top = Dsp.FromDb(Meter.Peak(s));
        if (top < 1e-6f)
            return s;

        float gain = patch.Loudness is { } wanted ? Dsp.FromDb(wanted - Meter.Momentary(s)) : Dsp.FromDb(PeakDb) / top;
        foreach (ref float x in s)
            x *= gain;
        if (top * gain > Dsp.FromDb(PeakDb))
            s = Limit(s, mix);
        return patch.Loop > 0 ? s : Trim(s);
    }

    /// <summary>
    /// Skips the first fold, in which the sound builds up, and cross-fades what follows the loop into its beginning with equal power.
    /// </summary>
    static float[] Close(ReadOnlySpan<float> sound, int length, int fold)
    {
        float[] s = new float[Math.Max(sound.Length, length + 2 * fold)];
        sound.CopyTo(s);
        float[] loop = s[fold..(fold + length)];
        for (int i = 0; i < fold; i++)
        {
            float quarter = i / (float)fold * 0.25f;
            loop[i] = loop[i] * Dsp.Sin(quarter) + s[fold + length + i] * Dsp.Sin(quarter + 0.25f);
        }
        return loop;
    }

    static Span<float> Limit(Span<float> s, MixBuffer mix)
    {
        Limiter limiter = new(1, PeakDb);
        int length = s.Length + limiter.Ahead;
        Span<float> longer = mix.Scratch((length + 1f) / Dsp.Rate)[..length];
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
