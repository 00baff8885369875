namespace Clankdown.Tests;

/// <summary>How the energy of a sound lies between low and high.</summary>
static class Spectrum
{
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
