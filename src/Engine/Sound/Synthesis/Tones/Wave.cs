namespace Clankdown.Engine.Synthesis;

/// <summary>The oscillators behind `tone`: sine, tri, saw and pulse, with glide, vibrato and frequency modulation (FM synthesis).</summary>
static class Wave
{
    const int Slice = 16;   // samples that share one pitch: sliding more often cannot be heard

    public enum Form { Sine, Tri, Saw, Pulse }

    /// <summary>The waveform that a layer names; throws a <see cref="ContentError"/> if there is none of that name.</summary>
    public static Form FormOf(in Layer layer) => layer.What switch
    {
        "sine" => Form.Sine,
        "tri" => Form.Tri,
        "saw" => Form.Saw,
        "pulse" => Form.Pulse,
        _ => throw new ContentError(layer.Where, $"there is no wave \"{layer.What}\": write sine, tri, saw or pulse"),
    };

    /// <summary>Adds the layer's wave, or a stack of slightly detuned ones.</summary>
    public static void Add(in Layer layer, Span<float> s, ref Chance chance)
    {
        if (layer.Stack == 1)
        {
            Add(layer, s, 1, 0, 1, chance.Unit());
            return;
        }
        for (int voice = 0; voice < layer.Stack; voice++)
        {
            float cents = layer.Detune * (2f * voice / (layer.Stack - 1) - 1);
            Add(layer, s, MathF.Pow(2, cents / 1200), chance.Unit(), 1 / MathF.Sqrt(layer.Stack), chance.Unit());
        }
    }

    static void Add(in Layer layer, Span<float> s, float tune, float phase, float level, float vibratoPhase)
    {
        float slide = layer.ToHz > 0 && layer.Glide > 0 ? 1 - MathF.Exp(-4f * Slice / (layer.Glide * Dsp.Rate)) : 0;
        float fmFall = layer.FmTime > 0 ? MathF.Exp(-4.6f / (layer.FmTime * Dsp.Rate)) : 1;
        Form form = FormOf(layer);
        float hz = layer.Hz, step = 0, fmPhase = 0, fmDepth = layer.FmDepth;
        for (int i = 0; i < s.Length; i++)
        {
            if (i % Slice == 0)
            {
                if (i > 0)
                    hz += (layer.ToHz - hz) * slide;
                float vibrato = layer.VibratoRate > 0 ? 1 + layer.VibratoDepth * Dsp.Sin(vibratoPhase + i * layer.VibratoRate / Dsp.Rate) : 1;
                step = MathF.Min(hz * tune * vibrato / Dsp.Rate, 0.45f);
            }
            float p = phase;
            if (layer.FmDepth > 0)
            {
                fmPhase = Wrap(fmPhase + step * layer.FmRatio);
                p += Dsp.Sin(fmPhase) * fmDepth;
                fmDepth *= fmFall;
            }
            s[i] += At(form, Wrap(p), step, layer.Width) * level;
            phase = Wrap(phase + step);
        }
    }

    static float At(Form form, float p, float step, float width) => form switch
    {
        Form.Sine => Dsp.Sin(p),
        Form.Tri => p < 0.25f ? 4 * p : p < 0.75f ? 2 - 4 * p : 4 * p - 4,
        Form.Saw => 2 * p - 1 - Corner(p, step),
        _ => (p < width ? 1 : -1) + Corner(p, step) - Corner(Wrap(p + 1 - width), step) - (2 * width - 1),
    };

    static float Wrap(float phase) => phase - MathF.Floor(phase);

    /// <summary>Rounds the jump of a saw or pulse wave, which would otherwise whistle.</summary>
    static float Corner(float phase, float step)
    {
        if (phase < step)
        {
            float t = phase / step;
            return t + t - t * t - 1;
        }
        if (phase > 1 - step)
        {
            float t = (phase - 1) / step;
            return t * t + t + t + 1;
        }
        return 0;
    }
}
