namespace Clankdown.Engine.Synthesis;

/// <summary>What happens to a layer after its wave is made: ring modulation, distortion, filters, tremolo, envelope.</summary>
static class Shaper
{
    const int Slice = 16;

    enum Pass { Low, Band, High }

    public static void Run(in Layer layer, Span<float> s)
    {
        if (layer.Ring > 0)
            for (int i = 0; i < s.Length; i++)
                s[i] *= Dsp.Sin(0.25f + i * layer.Ring / Dsp.Rate);
        if (layer.Drive > 0)
            foreach (ref float x in s)
                x = Dsp.Soft(x * layer.Drive);
        if (layer.LowPass > 0)
            Cut(s, Pass.Low, layer.LowPass, layer.Q, layer.LowPassTo, layer.LowPassTime);
        if (layer.BandPass > 0)
            Cut(s, Pass.Band, layer.BandPass, layer.Q, layer.LowPass > 0 ? 0 : layer.LowPassTo, layer.LowPassTime);
        if (layer.HighPass > 0)
            Cut(s, Pass.High, layer.HighPass, 0.7f);
        if (layer.TremoloRate > 0)
            for (int i = 0; i < s.Length; i++)
                s[i] *= 1 - layer.TremoloDepth * (0.5f + 0.5f * Dsp.Sin(i * layer.TremoloRate / Dsp.Rate));

        int attack = Math.Min((int)(layer.Attack * Dsp.Rate), s.Length);
        for (int i = 0; i < attack; i++)
            s[i] *= i / (float)attack;
        if (layer.Kind == "modal")   // struck bodies die away by themselves
            return;

        if (layer.Hold > 0)
            FollowHeld(layer, s, attack);
        else
            FollowStruck(layer, s[attack..]);
        FadeOut(s, 48);
    }

    public static void LowCut(Span<float> s, float hz) => Cut(s, Pass.High, hz, 0.7f);

    public static void HighCut(Span<float> s, float hz) => Cut(s, Pass.Low, hz, 0.7f);

    public static void FadeOut(Span<float> s, int samples)
    {
        samples = Math.Min(samples, s.Length);
        for (int i = 0; i < samples; i++)
            s[^(i + 1)] *= i / (float)samples;
    }

    static void Cut(Span<float> s, Pass pass, float hz, float q, float toHz = 0, float seconds = 1)
    {
        Filter filter = new();
        filter.Set(hz, q);
        float slide = toHz > 0 ? 1 - MathF.Exp(-4f * Slice / (seconds * Dsp.Rate)) : 0;
        for (int i = 0; i < s.Length; i++)
        {
            if (slide > 0 && i % Slice == 0)
            {
                hz += (toHz - hz) * slide;
                filter.Set(hz, q);
            }
            filter.Run(s[i]);
            s[i] = pass switch
            {
                Pass.Low => filter.Low,
                Pass.Band => filter.Band,
                _ => filter.High,
            };
        }
    }

    static void FollowStruck(in Layer layer, Span<float> s)
    {
        float fall = MathF.Exp(-4.605f / (MathF.Max(layer.Decay, 0.002f) * Dsp.Rate)), level = 1;
        foreach (ref float x in s)
        {
            x *= level;
            level *= fall;
        }
    }

    static void FollowHeld(in Layer layer, Span<float> s, int attack)
    {
        float fall = layer.Decay > 0 ? 1 - MathF.Exp(-4.605f / (layer.Decay * Dsp.Rate)) : 0, level = 1;
        int until = (int)((layer.Attack + layer.Hold) * Dsp.Rate);
        float rest = Math.Max(1, s.Length - until);
        for (int i = attack; i < s.Length; i++)
        {
            if (i < until)
            {
                level += (layer.Sustain - level) * fall;
                s[i] *= level;
            }
            else
            {
                float left = 1 - (i - until) / rest;
                s[i] *= level * left * left;
            }
        }
    }
}
