namespace Clankdown.Engine.Synthesis;

/// <summary>One layer line of a recipe (modal, tone or noise) with all its numbers worked out.</summary>
struct Layer
{
    public Generator Generator;
    public float Hz, ToHz, Glide, Width;
    public float At, Attack, Hold, Decay, Sustain, Release, Gain;
    public float LowPass, BandPass, Q, SweepTo, SweepTime, HighPass;
    public float VibratoRate, VibratoDepth, TremoloRate, TremoloDepth;
    public float Over, Scatter, Detune;
    public int Repeat, Stack;
    public bool Thin;

    /// <summary>How long a struck body can be heard: this many times its decay.</summary>
    public const float Audible = 1.6f;

    /// <summary>Struck bodies die away by themselves; everything else needs an envelope.</summary>
    public readonly bool IsStruck => Generator is Substance;

    /// <summary>So a recipe leaves out a layer: with a decay of 0.</summary>
    public readonly bool IsSilent => Hold <= 0 && Decay <= 0;

    /// <summary>Seconds that one stroke lasts.</summary>
    public readonly float Length =>
        IsStruck ? Decay * Audible
        : Attack + (Hold > 0 ? Hold + MathF.Max(Release, 0.004f) : Decay * 1.5f);

    public static Layer Read(Cookbook book, TextLine line, IReadOnlyDictionary<string, float> numbers)
    {
        Layer layer = new()
        {
            Generator = Find(book, line),
            Gain = 1,
            Repeat = 1,
            Stack = 1,
            Width = 0.5f,
            Attack = 0.0004f,
        };
        int i = 2;
        float Next() => line.Number(i++, numbers);

        if (layer.Generator is not Noise)
            layer.Hz = Next();
        if (layer.IsStruck)
            layer.Decay = Next();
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
                case "bp": (layer.BandPass, layer.Q) = (Next(), Next()); break;
                case "sweep": (layer.SweepTo, layer.SweepTime) = (Next(), Next()); break;
                case "hp": layer.HighPass = Next(); break;
                case "vib": (layer.VibratoRate, layer.VibratoDepth) = (Next(), Next()); break;
                case "trem": (layer.TremoloRate, layer.TremoloDepth) = (Next(), Next()); break;
                case "repeat": (layer.Repeat, layer.Over) = ((int)Next(), Next()); break;
                case "thin": layer.Thin = true; break;
                case "scatter": layer.Scatter = Next(); break;
                case "stack": (layer.Stack, layer.Detune) = ((int)Next(), Next()); break;
                case "width": layer.Width = Next(); break;
                default: throw new ContentError(line.Where, $"unknown option \"{key}\"");
            }
        }
        return layer;
    }

    static Generator Find(Cookbook book, TextLine line) => line[0] switch
    {
        "modal" => book.Substances.GetValueOrDefault(line[1]) ?? throw new ContentError(line.Where, $"there is no material \"{line[1]}\""),
        "tone" => Wave.All.GetValueOrDefault(line[1])
            ?? throw new ContentError(line.Where, $"there is no wave \"{line[1]}\": write {string.Join(", ", Wave.All.Keys)}"),
        "noise" => Noise.All.GetValueOrDefault(line[1])
            ?? throw new ContentError(line.Where, $"there is no {line[1]} noise: write {string.Join(", ", Noise.All.Keys)}"),
        _ => throw new ContentError(line.Where, $"unknown word \"{line[0]}\""),
    };
}
