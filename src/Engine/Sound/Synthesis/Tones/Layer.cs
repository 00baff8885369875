namespace Clankdown.Engine.Synthesis;

/// <summary>One layer line of a recipe (modal, tone or noise) with all its numbers worked out.</summary>
struct Layer
{
    public string Kind, What, Where;
    public float Hz, ToHz, Glide;
    public float At, Attack, Hold, Decay, Sustain, Release, Gain;
    public float LowPass, LowPassTo, LowPassTime, HighPass, BandPass, Q;
    public float Drive, Ring, FmRatio, FmDepth, FmTime, VibratoRate, VibratoDepth, TremoloRate, TremoloDepth;
    public float Over, Scatter, Detune, Width;
    public int Repeat, Stack;
    public bool Thin;

    /// <summary>How long a struck body can be heard: this many times its decay.</summary>
    public const float Audible = 1.6f;

    /// <summary>Seconds that one stroke lasts.</summary>
    public readonly float Length =>
        Kind == "modal" ? Decay * Audible
        : Attack + (Hold > 0 ? Hold + MathF.Max(Release, 0.004f) : MathF.Max(Decay, 0.002f) * 1.5f);

    /// <summary>False if the line's `when` leaves this layer out.</summary>
    public static bool Read(TextLine line, IReadOnlyDictionary<string, float> numbers, out Layer layer)
    {
        layer = new()
        {
            Kind = line[0],
            What = line[1],
            Where = line.Where,
            Gain = 1,
            Q = 0.7f,
            Repeat = 1,
            Stack = 1,
            Width = 0.5f,
            Attack = 0.0004f,
        };
        int i = 2;
        float Next() => line.Number(i++, numbers);

        if (layer.Kind is "modal" or "tone")
            layer.Hz = Next();
        if (layer.Kind is "modal")
            layer.Decay = Next();
        if (layer.Kind is not ("modal" or "tone" or "noise"))
            throw new ContentError(line.Where, $"unknown word \"{layer.Kind}\"");

        while (i < line.Words.Length)
        {
            string key = line[i++];
            switch (key)
            {
                case "to": (layer.ToHz, layer.Glide) = (Next(), Next()); break;
                case "at": layer.At = Next(); break;
                case "attack": layer.Attack = Next(); break;
                case "hold": layer.Hold = Next(); break;
                case "decay": layer.Decay = Next(); break;
                case "sustain": layer.Sustain = Next(); break;
                case "release": layer.Release = Next(); break;
                case "gain": layer.Gain = Dsp.FromDb(Next()); break;
                case "lp": layer.LowPass = Next(); break;
                case "lpto": (layer.LowPassTo, layer.LowPassTime) = (Next(), Next()); break;
                case "hp": layer.HighPass = Next(); break;
                case "bp": (layer.BandPass, layer.Q) = (Next(), Next()); break;
                case "q": layer.Q = Next(); break;
                case "drive": layer.Drive = Next(); break;
                case "ring": layer.Ring = Next(); break;
                case "fm": (layer.FmRatio, layer.FmDepth, layer.FmTime) = (Next(), Next(), Next()); break;
                case "vib": (layer.VibratoRate, layer.VibratoDepth) = (Next(), Next()); break;
                case "trem": (layer.TremoloRate, layer.TremoloDepth) = (Next(), Next()); break;
                case "repeat": (layer.Repeat, layer.Over) = ((int)Next(), Next()); break;
                case "thin": layer.Thin = true; break;
                case "scatter": layer.Scatter = Next(); break;
                case "stack": (layer.Stack, layer.Detune) = ((int)Next(), Next()); break;
                case "width": layer.Width = Next(); break;
                case "when" when Next() <= 0: return false;
                case "when": break;
                default: throw new ContentError(line.Where, $"unknown option \"{key}\"");
            }
        }
        return true;
    }
}
