namespace Clankdown.Engine.Synthesis;

/// <summary>One line of a sound or song, cut into words; knows its file and number, so that mistakes can name them.</summary>
public sealed record TextLine(string Where, string[] Words)
{
    public string this[int i] => i < Words.Length ? Words[i] : throw new RecipeError(Where, $"a word is missing after \"{Words[^1]}\"");

    public float Number(int i, IReadOnlyDictionary<string, float>? names = null) => Formula.Value(Where, this[i], names);

    /// <summary>All lines of a file of the content folder that say something; "#" begins a remark.</summary>
    public static IEnumerable<TextLine> Read(ContentFolder content, string file)
    {
        string text = content.Text(file) ?? throw new FileNotFoundException($"content/{file} is missing");
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            string[] words = line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length > 0)
                yield return new($"content/{file}:{number}", words);
        }
    }
}
