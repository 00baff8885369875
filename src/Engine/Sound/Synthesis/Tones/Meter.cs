namespace Clankdown.Engine.Synthesis;

/// <summary>Measures level and loudness.</summary>
public static class Meter
{
    const int Slot = Dsp.Rate / 50, SlotsPerWindow = 20;

    public static float Peak(ReadOnlySpan<float> s)
    {
        float peak = 0;
        foreach (float x in s)
            peak = MathF.Max(peak, MathF.Abs(x));
        return Dsp.ToDb(peak);
    }

    /// <summary>Loudest 0.4 s in LUFS; a shorter sound counts as if silence followed.</summary>
    public static float Momentary(ReadOnlySpan<float> s, int channels = 1) => Lufs(Windows(Energy(s, channels), 1).Max());

    /// <summary>Loudness of a whole piece in LUFS, with the absolute and the relative gate of ITU-R BS.1770.</summary>
    public static float Integrated(ReadOnlySpan<float> s, int channels)
    {
        double[] loud = [.. Windows(Energy(s, channels), SlotsPerWindow / 4).Where(x => Lufs(x) > -70)];
        if (loud.Length == 0)
            return -70;

        float gate = Lufs(loud.Average()) - 10;
        return Lufs(loud.Where(x => Lufs(x) > gate).Average());
    }

    static float Lufs(double power) => (float)(-0.691 + 10 * Math.Log10(Math.Max(power, 1e-12)));

    /// <summary>Mean power of overlapping windows of 0.4 s.</summary>
    static IEnumerable<double> Windows(double[] energy, int hop)
    {
        for (int i = 0; i == 0 || i + SlotsPerWindow <= energy.Length; i += hop)
        {
            double sum = 0;
            for (int slot = i; slot < Math.Min(i + SlotsPerWindow, energy.Length); slot++)
                sum += energy[slot];
            yield return sum / (SlotsPerWindow * Slot);
        }
    }

    /// <summary>Energy of every 20 ms after the ear-like filter of BS.1770 for 48 kHz: a shelf, then a low cut.</summary>
    static double[] Energy(ReadOnlySpan<float> s, int channels)
    {
        int frames = s.Length / channels;
        double[] energy = new double[frames / Slot + 1];
        for (int c = 0; c < channels; c++)
        {
            Biquad shelf = new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            Biquad lowCut = new(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (int i = 0; i < frames; i++)
            {
                double y = lowCut.Run(shelf.Run(s[i * channels + c]));
                energy[i / Slot] += y * y;
            }
        }
        return energy;
    }

    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double _z1, _z2;

        public double Run(double x)
        {
            double y = b0 * x + _z1;
            _z1 = b1 * x - a1 * y + _z2;
            _z2 = b2 * x - a2 * y;
            return y;
        }
    }
}
