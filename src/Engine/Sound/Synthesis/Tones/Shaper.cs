namespace Clankdown.Engine.Synthesis;

/// <summary>What happens to a layer after its generator: filters, tremolo, envelope.</summary>
static class Shaper
{
    const int Slice = 16;       // samples that share one setting of a filter that is swept

    enum Pass { Low, Band, High }

    public static void Run(in Layer layer, Span<float> s)
    {
        if (layer.LowPass > 0)
            Cut(s, Pass.Low, layer.LowPass, 0.7f, layer.SweepTo, layer.SweepTime);
        if (layer.BandPass > 0)
            Cut(s, Pass.Band, layer.BandPass, layer.Q, layer.SweepTo, layer.SweepTime);
        if (layer.HighPass > 0)
            LowCut(s, layer.HighPass);
        if (layer.TremoloRate > 0)
            for (int i = 0; i < s.Length; i++)
                s[i] *= 1 - layer.TremoloDepth * (0.5f + 0.5f * Dsp.Sin(i * layer.TremoloRate / Dsp.Rate));

        int attack = Math.Min((int)(layer.Attack * Dsp.Rate), s.Length);
        for (int i = 0; i < attack; i++)
            s[i] *= i / (float)attack;
        if (layer.IsStruck)
            return;

        if (layer.Hold > 0)
            FollowHeld(layer, s, attack);
        else
            FollowStruck(layer, s[attack..]);
        FadeOut(s, 48);
    }

    public static void LowCut(Span<float> s, float hz) => Cut(s, Pass.High, hz, 0.7f);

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
        float fall = MathF.Exp(-4.605f / (layer.Decay * Dsp.Rate)), level = 1;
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
