namespace Clankdown.Engine.Synthesis;

/// <summary>Turns recipes into samples: the sounds of the game and the notes of its music alike. Any thread may ask.</summary>
public sealed class Synth(Cookbook book)
{
    const float GoldenRatio = 0.618034f;
    const float Strays = 1;         // dB by which the layers of a take may be louder or softer

    public Cookbook Book => book;

    /// <summary>One finished take of a sound, mono, as loud as its recipe asks, in 16 bits.</summary>
    public short[] Make(Recipe recipe, int take = 0)
    {
        Patch patch = new(book, recipe, recipe.Numbers);
        float bend = 2 * (take * GoldenRatio % 1) - 1;      // spreads the takes over the allowed range of pitch, but not in order
        using MixBuffer mix = Mix(patch, new Chance(recipe.Name, take), 1 + bend * patch.Variety);
        ReadOnlySpan<float> made = Mastering.Finish(mix, patch);
        short[] samples = new short[made.Length];
        for (int i = 0; i < samples.Length; i++)
            samples[i] = (short)(Math.Clamp(made[i], -1, 1) * short.MaxValue);
        return samples;
    }

    /// <summary>One note of an instrument: a `kind` that uses the numbers note, len and vel.</summary>
    internal MixBuffer Note(string kind, float hz, float seconds, float velocity, uint seed)
    {
        Recipe recipe = book.Kinds[kind];
        Dictionary<string, float> numbers = new(recipe.Numbers) { ["note"] = hz, ["len"] = seconds, ["vel"] = velocity };
        return Mix(new Patch(book, recipe, numbers), new Chance(seed));
    }

    MixBuffer Mix(Patch patch, Chance chance, float pitch = 1)
    {
        MixBuffer mix = new();
        foreach (Layer layer in patch.Layers)
        {
            Layer own = layer;
            own.Hz *= pitch;
            own.ToHz *= pitch;
            if (patch.Variety > 0)
                own.Gain *= Dsp.FromDb(chance.Both() * Strays);
            Play(own, ref chance, mix);
        }
        foreach (Ingredient part in patch.Parts)
        {
            part.Bend(pitch);
            Patch inner = new(book, part.Kind, part.Numbers);
            using MixBuffer made = Mix(inner, new Chance(chance.Next()));
            float level = inner.Loudness is { } wanted ? wanted - Meter.Momentary(made.Samples) : 0;
            mix.Add(made.Samples, part.At, Dsp.FromDb(level + part.Gain));
        }
        if (patch.Drive > 0)
            foreach (ref float x in mix.Samples)
                x = Dsp.Soft(x * patch.Drive) / MathF.Sqrt(patch.Drive);
        if (patch.Room.Gain > 0)
            Reverb.Surround(mix, patch.Room.Size, patch.Room.Seconds, patch.Room.Gain);
        return mix;
    }

    static void Play(in Layer layer, ref Chance chance, MixBuffer mix)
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

    static void PlayOnce(in Layer layer, ref Chance chance, MixBuffer mix)
    {
        Span<float> s = mix.Scratch(layer.Length);
        layer.Generator.AddTo(s, layer, ref chance);
        Shaper.Run(layer, s);
        mix.Add(s, layer.At, layer.Gain);
    }
}
