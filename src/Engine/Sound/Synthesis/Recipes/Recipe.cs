namespace Clankdown.Engine.Synthesis;

/// <summary>A sound as text: lines, and the numbers that the lines may name.</summary>
public sealed class Recipe
{
    public required string Name { get; init; }

    public required string Where { get; init; }

    /// <summary>The sound group that it belongs to.</summary>
    public required string Group { get; init; }

    /// <summary>Length of a sound in seconds, calculated without making it; of one round for a loop.</summary>
    public float Seconds { get; internal set; }

    public Dictionary<string, float> Numbers { get; } = [];

    public List<TextLine> Lines { get; } = [];

    /// <summary>How many variations there are, so that the same one never comes twice in a row.</summary>
    public int Takes => Says("vary") ? 4 : IsWide ? 2 : 1;

    public bool Loops => Says("loop");

    /// <summary>Whether the sound is stereo: left and right hear different takes of it.</summary>
    public bool IsWide => Says("wide");

    /// <summary>Other sounds that are heard in it now and then, with the shortest and the longest pause in seconds.</summary>
    internal List<(Recipe Sound, float Least, float Most)> Guests { get; } = [];

    /// <summary>Adds the lines and numbers of another recipe.</summary>
    internal void TakeOver(Recipe kind)
    {
        foreach (var (key, value) in kind.Numbers)
            Numbers[key] = value;
        Lines.AddRange(kind.Lines);
    }

    bool Says(string word) => Lines.Exists(line => line.Words[0] == word);
}
