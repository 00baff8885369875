namespace Clankdown.Engine.Synthesis;

/// <summary>Another kind as a part of a recipe: the line `use NAME key=value …`, once for each time that it sounds.</summary>
readonly record struct Ingredient(Recipe Kind, Dictionary<string, float> Numbers, float At, float Gain)
{
    /// <summary>What every `use` may say besides the numbers of the kind.</summary>
    static readonly (string, float)[] Placing = [("at", 0), ("gain", 0), ("times", 1), ("every", 0.25f), ("rise", 1), ("beat", 0.48f)];

    /// <summary>Reads the ingredients. With `tune=NAME` each of them is struck once for every note.</summary>
    public static IEnumerable<Ingredient> Read(Cookbook book, TextLine line, IReadOnlyDictionary<string, float> outer)
    {
        Recipe kind = book.Kinds[line[1]];
        Dictionary<string, float> numbers = new(kind.Numbers);
        foreach (var (key, value) in Placing)
            numbers[key] = value;
        Tune tune = Tune.Single;
        foreach (string setting in line.Words.Skip(2))
        {
            (string key, string value) = Formula.Setting(line.Where, setting);
            if (key == "tune")
                tune = book.Tunes.GetValueOrDefault(value) ?? throw new ContentError(line.Where, $"there is no tune \"{value}\"");
            else if (numbers.ContainsKey(key))
                numbers[key] = Formula.Value(line.Where, value, outer);
            else
                throw new ContentError(line.Where, $"{kind.Name} has no number \"{key}\"");
        }
        foreach (var (beat, factor) in tune.Notes)
        {
            float pitch = Formula.Value(line.Where, factor, outer);
            for (int k = 0; k < numbers["times"]; k++, pitch *= numbers["rise"])
            {
                Ingredient one = new(kind, new(numbers), numbers["at"] + beat * numbers["beat"] + k * numbers["every"], numbers["gain"]);
                one.Bend(pitch);
                yield return one;
            }
        }
    }

    /// <summary>Moves its pitch by a factor.</summary>
    public void Bend(float factor)
    {
        foreach (string pitch in (ReadOnlySpan<string>)["hz", "to"])
            if (Numbers.TryGetValue(pitch, out float hz))
                Numbers[pitch] = hz * factor;
    }
}

/// <summary>A few notes that any tool can strike.</summary>
/// <param name="Notes">When, in beats, and at which factor of the tool's own pitch.</param>
sealed record Tune(IReadOnlyList<(float Beat, string Factor)> Notes)
{
    /// <summary>One note at the tool's own pitch.</summary>
    public static readonly Tune Single = new([(0, "1")]);

    /// <summary>tune NAME beat factor beat factor …</summary>
    public static Tune Read(TextLine line)
    {
        List<(float, string)> notes = [];
        for (int i = 2; i < line.Words.Length; i += 2)
            notes.Add((line.Number(i), line[i + 1]));
        return new(notes);
    }
}
