namespace Clankdown.Engine.Synthesis;

/// <summary>
/// A synth patch: a recipe with all its numbers worked out. This is the only place that knows the words of a recipe, apart from the options of a
/// layer. It finds all mistakes, also in what is used.
/// </summary>
sealed class Patch
{
    readonly Cookbook _book;
    readonly List<object> _steps = [];
    float _drive, _lowCut, _highCut;
    (float Size, float Seconds, float Gain) _room;

    public Patch(Cookbook book, Recipe recipe, IReadOnlyDictionary<string, float> numbers)
    {
        _book = book;
        foreach (TextLine line in recipe.Lines)
            Read(line, numbers);
    }

    /// <summary>How much the takes of a sound differ: a share of the pitch, a share of the time, dB.</summary>
    public sealed record Variety(float Pitch, float Time, float Level);

    /// <summary>What is mixed, in the order of the lines: each <see cref="Layer"/> and <see cref="Ingredient"/>, and the <see cref="Variety"/> of those after it.</summary>
    public IReadOnlyList<object> Steps => _steps;

    /// <summary>Loudness of the loudest 0.4 s, in LUFS; null: as loud as the peak allows.</summary>
    public float? Loudness { get; private set; }

    /// <summary>A seamless loop: its length, and the seconds for which its end is cross-faded into its beginning.</summary>
    public (float Seconds, float Fold)? Loop { get; private set; }

    /// <summary>Length of the longest take, calculated without making it; of one round for a loop.</summary>
    public float Seconds
    {
        get
        {
            float end = 0, stretch = 1;
            foreach (object step in _steps)
                switch (step)
                {
                    case Variety vary:
                        stretch = 1 + vary.Time;
                        break;
                    case Ingredient part:
                        end = MathF.Max(end, part.At * stretch + new Patch(_book, part.Kind, part.Numbers).Seconds);
                        break;
                    case Layer layer:
                        end = MathF.Max(end, layer.At * stretch + (layer.Repeat > 1 ? layer.Over : 0) + layer.Length);
                        break;
                }
            return Loop?.Seconds ?? end + Reverb.Longer(_room.Seconds);
        }
    }

    /// <summary>Applies what the recipe asks for once everything is mixed: distortion, reverb and filters.</summary>
    public void Treat(MixBuffer sound)
    {
        if (_drive > 0)
            foreach (ref float x in sound.Samples)
                x = Dsp.Soft(x * _drive) / MathF.Sqrt(_drive);
        if (_room.Gain > 0)
            Reverb.Surround(sound, _room.Size, _room.Seconds, _room.Gain);
        if (_lowCut > 0)
            Shaper.LowCut(sound.Samples, _lowCut);
        if (_highCut > 0)
            Shaper.HighCut(sound.Samples, _highCut);
    }

    void Read(TextLine line, IReadOnlyDictionary<string, float> numbers)
    {
        float Number(int i) => line.Number(i, numbers);
        switch (line[0])
        {
            case "vary": _steps.Add(new Variety(Number(2), Number(3), Number(4))); break;
            case "room": _room = (Number(1), Number(2), Dsp.FromDb(Number(3))); break;
            case "drive": _drive = Number(1); break;
            case "hp": _lowCut = Number(1); break;
            case "lp": _highCut = Number(1); break;
            case "loud" when Number(1) > 0: throw new ContentError(line.Where, "loud: nothing is louder than 0 dB");
            case "loud": Loudness = Number(1); break;
            case "loop": Loop = (Number(1), Number(2)); break;
            case "swell" or "strike": Number(1); break;     // only for the tool that measures it
            case "wide": break;                             // only for the mixer, and so are guests
            case "guest" when !_book.Sounds.ContainsKey(line[1]): throw new ContentError(line.Where, $"there is no sound \"{line[1]}\"");
            case "guest": break;
            case "use": _steps.AddRange(Ingredient.Read(_book, line, numbers).Cast<object>()); break;
            default:
                if (Layer.Read(line, numbers, out Layer layer))
                    _steps.Add(layer);
                Check(layer);
                break;
        }
    }

    /// <summary>Throws a <see cref="ContentError"/> if there is no such noise, wave or material.</summary>
    void Check(in Layer layer)
    {
        if (layer.Kind == "noise")
            NoiseColour.Check(layer);
        else if (layer.Kind == "tone")
            Wave.FormOf(layer);
        else if (!_book.Substances.ContainsKey(layer.What))
            throw new ContentError(layer.Where, $"there is no material \"{layer.What}\"");
    }
}
