using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Measurements of a sound: onset, offset, seam, similarity.</summary>
static class Figures
{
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

    /// <summary>Milliseconds until it is nearly as loud as it gets. There a blow is felt, whatever comes before; its bass alone may follow.</summary>
    public static float Top(ReadOnlySpan<float> sound)
    {
        const int Width = Dsp.Rate / 100;
        const float Bass = 150, Nearly = 0.6f;
        float[] s = [.. sound];
        Shaper.LowCut(s, Bass);
        double[] energy = new double[s.Length];
        double sum = 0;
        for (int i = 0; i < s.Length; i++)
            energy[i] = sum += s[i] * s[i] - (i >= Width ? s[i - Width] * s[i - Width] : 0);
        double enough = energy.Max() * Nearly;
        return Array.FindIndex(energy, x => x >= enough) * 1000f / Dsp.Rate;
    }

    /// <summary>Jump from the last sample to the first, compared with the largest jump within 20 ms of either.</summary>
    public static float Seam(ReadOnlySpan<float> loop)
    {
        int near = Math.Min(Dsp.Rate / 50, loop.Length / 2);
        float usual = 1e-6f;
        for (int i = 1; i < near; i++)
            usual = MathF.Max(usual, MathF.Max(MathF.Abs(loop[i] - loop[i - 1]), MathF.Abs(loop[^i] - loop[^(i + 1)])));
        return MathF.Abs(loop[0] - loop[^1]) / usual;
    }

    /// <summary>How alike two sounds are, sample by sample: 1 is the same sound.</summary>
    public static float Likeness(ReadOnlySpan<float> a, ReadOnlySpan<float> b)
    {
        double ab = 0, aa = 1e-12, bb = 1e-12;
        for (int i = 0; i < Math.Min(a.Length, b.Length); i++)
        {
            ab += a[i] * b[i];
            aa += a[i] * a[i];
            bb += b[i] * b[i];
        }
        return (float)(ab / Math.Sqrt(aa * bb));
    }

    /// <summary>Seconds until the sound stays 30 dB below its peak.</summary>
    public static float Audible(float[] s)
    {
        float enough = Dsp.FromDb(Meter.Peak(s) - 30);
        return (Array.FindLastIndex(s, x => MathF.Abs(x) > enough) + 1) / (float)Dsp.Rate;
    }
}
