namespace Clankdown.Engine.Synthesis;

/// <summary>Turns recipes into samples: the sounds of the game and the notes of its music alike. Any thread may ask.</summary>
public sealed class Synth(Cookbook book)
{
    public Cookbook Book => book;

    /// <summary>One finished take of a sound, mono, as loud as its recipe asks.</summary>
    public float[] Make(Recipe recipe, int take = 0)
    {
        using Mixture mixture = MixTake(recipe, take);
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

    Mixture MixTake(Recipe recipe, int take)
    {
        // the takes are spread evenly over the allowed range of pitch, so that no two sound the same
        float bend = recipe.Takes > 1 ? 2f * take / (recipe.Takes - 1) - 1 : 0;
        return Mix(recipe, recipe.Numbers, new Chance(recipe.Name, take), bend);
    }

    Mixture Mix(Recipe recipe, Dictionary<string, float> numbers, Chance chance, float bend = 0)
    {
        Patch patch = new(book, recipe, numbers);
        Mixture result = new(patch);
        float pitch = 1, time = 1, level = 0;
        foreach (object step in patch.Steps)
            switch (step)
            {
                case Patch.Variety vary:
                    (pitch, time, level) = (1 + bend * vary.Pitch, chance.Near(vary.Time), vary.Level);
                    break;
                case Ingredient part:
                    Add(part, time, pitch, ref chance, result);
                    break;
                case Layer layer:
                    layer.Hz *= pitch;
                    layer.ToHz *= pitch;
                    layer.At *= time;
                    layer.Gain *= Dsp.FromDb(chance.Both() * level);
                    Play(layer, ref chance, result.Layers);
                    break;
            }
        patch.Treat(result.Layers);
        return result;
    }

    void Add(in Ingredient part, float time, float pitch, ref Chance chance, Mixture whole)
    {
        part.Bend(pitch);
        using Mixture made = Mix(part.Kind, part.Numbers, new Chance(chance.Next()));
        float level = made.Patch.Loudness is { } wanted ? wanted - Meter.Momentary(made.Layers.Samples) : 0;
        whole.Layers.Add(made.Layers.Samples, part.At * time, Dsp.FromDb(level + part.Gain));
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
        else
            StruckBody.Add(layer, book.Substances[layer.What], s, ref chance);
        Shaper.Run(layer, s);
        mix.Add(s, layer.At, layer.Gain);
    }
}
