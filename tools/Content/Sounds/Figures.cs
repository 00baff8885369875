using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Measurements of a sound.</summary>
static class Figures
{
    /// <summary>16-bit samples as numbers from -1 to 1.</summary>
    public static float[] Unpack(short[] samples) => Array.ConvertAll(samples, x => x / (float)short.MaxValue);

    public static float Offset(ReadOnlySpan<float> s)
    {
        double sum = 0;
        foreach (float x in s)
            sum += x;
        return (float)(sum / Math.Max(1, s.Length));
    }

    /// <summary>Milliseconds until the sound first reaches a quarter of the peak of its first half second.</summary>
    public static float Onset(ReadOnlySpan<float> s)
    {
        float enough = Dsp.FromDb(Meter.Peak(s[..Math.Min(s.Length, Dsp.Rate / 2)])) * 0.25f;
        int i = 0;
        while (i < s.Length && MathF.Abs(s[i]) < enough)
            i++;
        return i * 1000f / Dsp.Rate;
    }

    /// <summary>The step from the last sample to the first, compared with the largest within 20 ms of either.</summary>
    public static float Seam(ReadOnlySpan<float> loop)
    {
        int near = Math.Min(Dsp.Rate / 50, loop.Length / 2);
        float usual = 1e-6f;
        for (int i = 1; i < near; i++)
            usual = MathF.Max(usual, MathF.Max(MathF.Abs(loop[i] - loop[i - 1]), MathF.Abs(loop[^i] - loop[^(i + 1)])));
        return MathF.Abs(loop[0] - loop[^1]) / usual;
    }
}
