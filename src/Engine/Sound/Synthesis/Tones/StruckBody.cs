namespace Clankdown.Engine.Synthesis;

/// <summary>The sound behind `modal`: a struck body is one damped sine for each partial of its substance.</summary>
static class StruckBody
{
    const float Highest = 17000;

    public static void Add(in Layer layer, Substance substance, Span<float> s, ref Chance chance)
    {
        foreach (float partial in substance.Partials)
        {
            // every partial but the lowest is a little out of tune, so that no two bodies sound the same
            float hz = layer.Hz * partial * chance.Near(partial == substance.Partials[0] ? 0 : 0.008f);
            float level = Dsp.FromDb(substance.Tilt * MathF.Log2(MathF.Max(partial, 0.25f)) + chance.Both() * 1.5f);
            if (hz > Highest)
                continue;
            float decay = layer.Decay * MathF.Pow(partial, -substance.Damp);
            Ring(s[..Math.Min(s.Length, (int)(decay * Layer.Audible * Dsp.Rate) + 1)], hz, decay, level);
        }
    }

    /// <summary>A two-pole resonator that rings by itself: far cheaper than a sine and an envelope.</summary>
    static void Ring(Span<float> s, float hz, float decay, float level)
    {
        float w = 2 * MathF.PI * hz / Dsp.Rate, r = MathF.Exp(-4.605f / (decay * Dsp.Rate));
        float a1 = 2 * r * MathF.Cos(w), a2 = -r * r, y1 = level * MathF.Sin(w) * r, y2 = 0;
        foreach (ref float x in s)
        {
            x += y2;
            (y1, y2) = (a1 * y1 + a2 * y2, y1);
        }
    }
}
