namespace Clankdown.Engine.Synthesis;

/// <summary>How long a sound lasts, calculated from its recipe without making it. All numbers are read, also those that do not matter here, to find mistakes.</summary>
static class Duration
{
    /// <summary>Seconds of the longest take; of one round for a loop.</summary>
    public static float Of(Cookbook book, Recipe recipe) => Of(book, recipe, recipe.Numbers);

    static float Of(Cookbook book, Recipe recipe, IReadOnlyDictionary<string, float> numbers)
    {
        float end = 0, stretch = 1, tail = 0;
        foreach (TextLine line in recipe.Lines)
            switch (line[0])
            {
                case "vary":
                    line.Number(2, numbers);
                    line.Number(4, numbers);
                    stretch = 1 + line.Number(3, numbers);
                    break;
                case "room":
                    line.Number(1, numbers);
                    line.Number(3, numbers);
                    tail = Reverb.Longer(line.Number(2, numbers));
                    break;
                case "use":
                    foreach (Ingredient part in Ingredient.Read(book, line, numbers))
                        end = MathF.Max(end, part.At * stretch + Of(book, part.Kind, part.Numbers));
                    break;
                case "loud":
                    if (line.Number(1, numbers) > 0)
                        throw new RecipeError(line.Where, "loud: nothing is louder than 0 dB");
                    break;
                case "hp" or "lp" or "drive" or "peak" or "swell" or "strike":
                    line.Number(1, numbers);
                    break;
                case "loop":
                    line.Number(2, numbers);
                    break;
                case "wide" or "guest":
                    break;
                case var _ when Layer.Read(line, numbers, out Layer layer):
                    if (layer.Kind is not ("noise" or "tone") && !book.Substances.ContainsKey(layer.What))
                        throw new RecipeError(line.Where, $"there is no material \"{layer.What}\"");
                    end = MathF.Max(end, layer.At * stretch + (layer.Repeat > 1 ? layer.Over : 0) + layer.Length);
                    break;
            }
        return recipe.Says("loop") is { } loop ? loop.Number(1, numbers) : end + tail;
    }
}
