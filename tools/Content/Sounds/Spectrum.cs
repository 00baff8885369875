using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>How the energy of a sound lies between low and high.</summary>
static class Spectrum
{
    const int Size = 4096;

    public static readonly (string Name, float From, float To)[] Bands =
        [("sub", 20, 80), ("low", 80, 250), ("mid", 250, 1000), ("hit", 1000, 4000), ("high", 4000, 10000), ("air", 10000, 20000)];

    /// <summary>Share of the energy in each band, in dB of the whole.</summary>
    public static float[] Balance(float[] mono)
    {
        double[] power = Power(mono);
        double all = power.Sum() + 1e-12;
        return [.. Bands.Select(band => (float)(10 * Math.Log10(Math.Max(Between(power, band.From, band.To) / all, 1e-9))))];
    }

    /// <summary>Share of the energy between two pitches, in dB of the whole.</summary>
    public static float Share(float[] mono, float from, float to)
    {
        double[] power = Power(mono);
        return (float)(10 * Math.Log10(Math.Max(Between(power, from, to) / (power.Sum() + 1e-12), 1e-9)));
    }

    /// <summary>The pitch round which the energy lies, counted in octaves as the ear does.</summary>
    public static float Centre(float[] mono)
    {
        double[] power = Power(mono);
        double sum = 0;
        for (int k = 1; k < power.Length; k++)
            sum += power[k] * Math.Log2(k);
        return (float)Math.Pow(2, sum / (power.Sum() + 1e-12)) * Dsp.Rate / Size;
    }

    /// <summary>Loudest 0.2 s between two pitches, in dB.</summary>
    public static float Band(ReadOnlySpan<float> mono, float from, float to)
    {
        const int Window = Dsp.Rate / 5;
        Filter low1 = new(), low2 = new(), high1 = new(), high2 = new();
        low1.Set(from, 0.54f);
        low2.Set(from, 1.3f);
        high1.Set(to, 0.54f);
        high2.Set(to, 1.3f);
        double energy = 0, most = 0;
        for (int i = 0; i < mono.Length; i++)
        {
            low1.Run(mono[i]);
            low2.Run(low1.High);
            high1.Run(low2.High);
            high2.Run(high1.Low);
            energy += high2.Low * high2.Low;
            if ((i + 1) % Window == 0)
                (most, energy) = (Math.Max(most, energy), 0);
        }
        return Dsp.ToDb((float)Math.Sqrt(Math.Max(most, energy) / Window));
    }

    public static float[] Mono(ReadOnlySpan<float> stereo)
    {
        float[] mono = new float[stereo.Length / 2];
        for (int i = 0; i < mono.Length; i++)
            mono[i] = (stereo[2 * i] + stereo[2 * i + 1]) * 0.7071f;
        return mono;
    }

    /// <summary>Magnitudes of windowed frames (a sine of level 1 gives 1).</summary>
    public static IEnumerable<float[]> Frames(float[] mono, int size, int hop)
    {
        float[] re = new float[size], im = new float[size];
        float[] window = [.. Enumerable.Range(0, size).Select(i => 0.5f - 0.5f * MathF.Cos(2 * MathF.PI * i / size))];
        for (int at = 0; at < Math.Max(1, mono.Length); at += hop)
        {
            for (int i = 0; i < size; i++)
                re[i] = at + i < mono.Length ? mono[at + i] * window[i] : 0;
            Array.Clear(im);
            Transform(re, im);
            float[] level = new float[size / 2];
            for (int i = 0; i < level.Length; i++)
                level[i] = MathF.Sqrt(re[i] * re[i] + im[i] * im[i]) * 4 / size;
            yield return level;
        }
    }

    static double[] Power(float[] mono)
    {
        double[] power = new double[Size / 2];
        foreach (float[] frame in Frames(mono, Size, Size / 2))
            for (int k = 1; k < frame.Length; k++)
                power[k] += frame[k] * frame[k];
        return power;
    }

    static double Between(double[] power, float from, float to)
    {
        double sum = 0;
        for (int k = (int)MathF.Ceiling(from * Size / Dsp.Rate); k < to * Size / Dsp.Rate; k++)
            sum += power[k];
        return sum;
    }

    /// <summary>Fast Fourier transform in place; the length is a power of two.</summary>
    static void Transform(float[] re, float[] im)
    {
        int n = re.Length;
        for (int i = 1, j = 0; i < n; i++)
        {
            int bit = n >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            if (i < j)
                (re[i], re[j], im[i], im[j]) = (re[j], re[i], im[j], im[i]);
        }
        for (int length = 2; length <= n; length <<= 1)
            for (int k = 0; k < length / 2; k++)
            {
                (float sin, float cos) = MathF.SinCos(-2 * MathF.PI * k / length);
                for (int i = k, j = k + length / 2; i < n; i += length, j += length)
                {
                    float x = re[j] * cos - im[j] * sin, y = re[j] * sin + im[j] * cos;
                    (re[j], im[j]) = (re[i] - x, im[i] - y);
                    re[i] += x;
                    im[i] += y;
                }
            }
    }
}
