namespace Clankdown.Engine.Synthesis;

/// <summary>
/// A synth patch: a recipe with all its numbers worked out. This is the only place that knows the words of a recipe, apart from the options of a
/// layer. It finds all mistakes, also in what is used.
/// </summary>
sealed class Patch
{
    readonly Cookbook _book;
    readonly List<Layer> _layers = [];
    readonly List<Ingredient> _parts = [];

    public Patch(Cookbook book, Recipe recipe, IReadOnlyDictionary<string, float> numbers)
    {
        _book = book;
        foreach (TextLine line in recipe.Lines)
            Read(line, numbers);
    }

    public IReadOnlyList<Layer> Layers => _layers;

    public IReadOnlyList<Ingredient> Parts => _parts;

    /// <summary>By which share of its pitch the takes of a sound differ; 0: there is only one.</summary>
    public float Variety { get; private set; }

    /// <summary>Distortion of the whole sound; 0: none.</summary>
    public float Drive { get; private set; }

    /// <summary>Reverb of the whole sound.</summary>
    public (float Size, float Seconds, float Gain) Room { get; private set; }

    /// <summary>Loudness of the loudest 0.4 s, in LUFS; null: as loud as the peak allows.</summary>
    public float? Loudness { get; private set; }

    /// <summary>Seconds of a seamless loop; 0: it does not loop.</summary>
    public float Loop { get; private set; }

    /// <summary>Length of the sound, calculated without making it; of one round for a loop.</summary>
    public float Seconds
    {
        get
        {
            if (Loop > 0)
                return Loop;

            float end = 0;
            foreach (Layer layer in _layers)
                end = MathF.Max(end, layer.At + (layer.Repeat > 1 ? layer.Over : 0) + layer.Length);
            foreach (Ingredient part in _parts)
                end = MathF.Max(end, part.At + new Patch(_book, part.Kind, part.Numbers).Seconds);
            return end + Reverb.Longer(Room.Seconds);
        }
    }

    void Read(TextLine line, IReadOnlyDictionary<string, float> numbers)
    {
        float Number(int i) => line.Number(i, numbers);
        switch (line[0])
        {
            case "vary": Variety = Number(1); break;
            case "room": Room = (Number(1), Number(2), Dsp.FromDb(Number(3))); break;
            case "drive": Drive = Number(1); break;
            case "loud" when Number(1) > 0: throw new ContentError(line.Where, "loud: nothing is louder than 0 dB");
            case "loud": Loudness = Number(1); break;
            case "loop": Loop = Number(1); break;
            case "wide" or "guest": break;                  // only for the mixer
            case "use": _parts.AddRange(Ingredient.Read(_book, line, numbers)); break;
            default:
                Layer layer = Layer.Read(_book, line, numbers);
                if (!layer.IsSilent)
                    _layers.Add(layer);
                break;
        }
    }
}
