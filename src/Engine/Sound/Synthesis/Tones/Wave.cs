namespace Clankdown.Engine.Synthesis;

/// <summary>The oscillators behind `tone`: sine, tri, saw and pulse, with glide and vibrato.</summary>
sealed class Wave : Generator
{
    /// <summary>All waveforms, by name.</summary>
    public static readonly IReadOnlyDictionary<string, Wave> All = new Dictionary<string, Wave>
    {
        ["sine"] = new(static (phase, _, _) => Dsp.Sin(phase)),
        ["tri"] = new(static (phase, _, _) => phase < 0.25f ? 4 * phase : phase < 0.75f ? 2 - 4 * phase : 4 * phase - 4),
        ["saw"] = new(static (phase, step, _) => 2 * phase - 1 - Corner(phase, step)),
        ["pulse"] = new(static (phase, step, width) =>
            (phase < width ? 1 : -1) + Corner(phase, step) - Corner(Wrap(phase + 1 - width), step) - (2 * width - 1)),
    };

    const int Slice = 16;   // samples that share one pitch: sliding more often cannot be heard

    readonly Func<float, float, float, float> _at;

    /// <param name="at">Its value at a phase from 0 to 1, with the phase's step between two samples, and the width of a pulse.</param>
    Wave(Func<float, float, float, float> at) => _at = at;

    /// <summary>One wave, or a stack of slightly detuned ones.</summary>
    public override void AddTo(Span<float> s, in Layer layer, ref Chance chance)
    {
        for (int voice = 0; voice < layer.Stack; voice++)
        {
            float cents = layer.Stack > 1 ? layer.Detune * (2f * voice / (layer.Stack - 1) - 1) : 0;
            float phase = layer.Stack > 1 ? chance.Unit() : 0;
            Add(layer, s, MathF.Pow(2, cents / 1200), phase, 1 / MathF.Sqrt(layer.Stack), chance.Unit());
        }
    }

    void Add(in Layer layer, Span<float> s, float tune, float phase, float level, float vibratoPhase)
    {
        float slide = layer.ToHz > 0 && layer.Glide > 0 ? 1 - MathF.Exp(-4f * Slice / (layer.Glide * Dsp.Rate)) : 0;
        float hz = layer.Hz, step = 0;
        for (int i = 0; i < s.Length; i++)
        {
            if (i % Slice == 0)
            {
                if (i > 0)
                    hz += (layer.ToHz - hz) * slide;
                float vibrato = 1 + layer.VibratoDepth * Dsp.Sin(vibratoPhase + i * layer.VibratoRate / Dsp.Rate);
                step = MathF.Min(hz * tune * vibrato / Dsp.Rate, 0.45f);
            }
            s[i] += _at(phase, step, layer.Width) * level;
            phase = Wrap(phase + step);
        }
    }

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
