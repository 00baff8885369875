namespace Clankdown.Engine.Synthesis;

/// <summary>The sound behind `modal`: a struck body rings with one damped sine for each partial of its material.</summary>
/// <param name="partials">As factors of the lowest one.</param>
/// <param name="damp">How much faster high ones decay.</param>
/// <param name="tilt">How much softer high ones are, in dB an octave.</param>
sealed class Substance(float[] partials, float damp, float tilt) : Generator
{
    const float Highest = 17000;

    /// <summary>material NAME partials… damp NUMBER tilt NUMBER</summary>
    public static Substance Read(TextLine line)
    {
        List<float> partials = [];
        float damp = 0.5f, tilt = -4;
        for (int i = 2; i < line.Words.Length; i++)
        {
            if (line[i] == "damp")
                damp = line.Number(++i);
            else if (line[i] == "tilt")
                tilt = line.Number(++i);
            else
                partials.Add(line.Number(i));
        }
        return new([.. partials], damp, tilt);
    }

    public override void AddTo(Span<float> s, in Layer layer, ref Chance chance)
    {
        foreach (float partial in partials)
        {
            // every partial but the lowest is a little out of tune, so that no two bodies sound the same
            float hz = layer.Hz * partial * chance.Near(partial == partials[0] ? 0 : 0.008f);
            float level = Dsp.FromDb(tilt * MathF.Log2(MathF.Max(partial, 0.25f)) + chance.Both() * 1.5f);
            if (hz > Highest)
                continue;
            float decay = layer.Decay * MathF.Pow(partial, -damp);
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
