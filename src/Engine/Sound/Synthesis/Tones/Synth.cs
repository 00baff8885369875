namespace Clankdown.Engine.Synthesis;

/// <summary>Turns recipes into samples: the sounds of the game and the notes of its music alike. Any thread may ask.</summary>
public sealed class Synth(Cookbook book)
{
    public Cookbook Book => book;

    /// <summary>One finished take of a sound, mono, as loud as its recipe asks.</summary>
    /// <param name="changes">Numbers of the recipe to replace.</param>
    public float[] Make(Recipe recipe, int take = 0, IReadOnlyDictionary<string, float>? changes = null)
    {
        using Mixture mixture = MixTake(recipe, take, changes);
        return [.. mixture.Finish()];
    }

    /// <summary>The same in 16 bits; it allocates only the result.</summary>
    internal short[] MakeShort(Recipe recipe, int take)
    {
        using Mixture mixture = MixTake(recipe, take);
        ReadOnlySpan<float> made = mixture.Finish();
        short[] samples = new short[made.Length];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = (short)(Math.Clamp(made[i], -1, 1) * short.MaxValue);
        return samples;
    }

    /// <summary>One note of an instrument: a `kind` that uses the numbers note, len and vel.</summary>
    internal Mixture Note(string kind, float hz, float seconds, float velocity, uint seed)
    {
        Recipe recipe = book.Kinds[kind];
        Dictionary<string, float> numbers = new(recipe.Numbers) { ["note"] = hz, ["len"] = seconds, ["vel"] = velocity };
        return Mix(recipe, numbers, new Chance(seed));
    }

    Mixture MixTake(Recipe recipe, int take, IReadOnlyDictionary<string, float>? changes = null)
    {
        Dictionary<string, float> numbers = new(recipe.Numbers);
        foreach (var (name, value) in changes ?? new Dictionary<string, float>())
            numbers[name] = numbers.ContainsKey(name) ? value : throw new RecipeError(recipe.Where, $"{recipe.Name} has no number \"{name}\"");
        // the takes are spread evenly over the allowed range of pitch, so that no two sound the same
        float bend = recipe.Takes > 1 ? 2f * take / (recipe.Takes - 1) - 1 : 0;
        return Mix(recipe, numbers, new Chance(recipe.Name, take), bend);
    }

    Mixture Mix(Recipe recipe, Dictionary<string, float> numbers, Chance chance, float bend = 0)
    {
        float pitch = 1, time = 1, level = 0;
        Treatment whole = default;
        Mixture result = new();
        MixBuffer mix = result.Layers;
        foreach (TextLine line in recipe.Lines)
        {
            float Number(int i) => line.Number(i, numbers);
            switch (line[0])
            {
                case "vary": (pitch, time, level) = (1 + bend * Number(2), chance.Near(Number(3)), Number(4)); break;
                case "room": whole.Room = (Number(1), Number(2), Dsp.FromDb(Number(3))); break;
                case "drive": whole.Drive = Number(1); break;
                case "hp": whole.LowCut = Number(1); break;
                case "lp": whole.HighCut = Number(1); break;
                case "loud": result.Loudness = Number(1); break;
                case "peak": result.PeakDb = Number(1); break;
                case "loop": result.Loop = new(Number(1), Number(2)); break;
                case "swell" or "strike": break;   // only for the tool that measures it
                case "wide": break;                // only for the mixer
                case "guest" when book.Sounds.ContainsKey(line[1]): break;
                case "guest": throw new RecipeError(line.Where, $"there is no sound \"{line[1]}\"");
                case "use":
                    foreach (Ingredient part in Ingredient.Read(book, line, numbers))
                        Add(part, time, pitch, ref chance, mix);
                    break;
                default:
                    if (!Layer.Read(line, numbers, out Layer layer))
                        break;
                    layer.Hz *= pitch;
                    layer.ToHz *= pitch;
                    layer.At *= time;
                    layer.Gain *= Dsp.FromDb(chance.Both() * level);
                    Play(layer, ref chance, mix);
                    break;
            }
        }
        whole.Apply(mix);
        return result;
    }

    void Add(in Ingredient part, float time, float pitch, ref Chance chance, MixBuffer mix)
    {
        part.Bend(pitch);
        using Mixture made = Mix(part.Kind, part.Numbers, new Chance(chance.Next()));
        float level = made.Loudness is { } wanted ? wanted - Meter.Momentary(made.Layers.Samples) : 0;
        mix.Add(made.Layers.Samples, part.At * time, Dsp.FromDb(level + part.Gain));
    }

    void Play(in Layer layer, ref Chance chance, MixBuffer mix)
    {
        if (layer.Repeat <= 1)
        {
            PlayOnce(layer, ref chance, mix);
            return;
        }
        for (int k = 0; k < layer.Repeat; k++)
        {
            // scatter 0 is evenly spaced, 1 fully random; with thin, later ones are rarer and softer
            Layer one = layer;
            float even = k / (float)layer.Repeat, at = even + (chance.Unit() - even) * MathF.Min(1, layer.Scatter);
            if (layer.Thin)
            {
                at *= at;
                one.Gain *= 1 - 0.8f * at;
            }
            one.At += at * layer.Over;
            float bend = chance.Near(layer.Scatter * 0.5f);
            one.Hz *= bend;
            one.ToHz *= bend;
            one.BandPass *= bend;
            one.Gain *= 1 - 0.5f * chance.Unit() * layer.Scatter;
            PlayOnce(one, ref chance, mix);
        }
    }

    void PlayOnce(in Layer layer, ref Chance chance, MixBuffer mix)
    {
        Span<float> s = mix.Scratch(layer.Length);
        if (layer.Kind == "noise")
            NoiseColour.Fill(layer, s, ref chance);
        else if (layer.Kind == "tone")
            Wave.Add(layer, s, ref chance);
        else if (book.Substances.TryGetValue(layer.What, out Substance? substance))
            StruckBody.Add(layer, substance, s, ref chance);
        else
            throw new RecipeError(layer.Where, $"there is no material \"{layer.What}\"");
        Shaper.Run(layer, s);
        mix.Add(s, layer.At, layer.Gain);
    }
}
