using System.Numerics;

namespace Clankdown.Art;

/// <summary>The colours that recipes call by their task, from the hottest to the coldest.</summary>
public sealed class Palette
{
    static readonly string[] Tasks = ["white", "hot", "main", "deep", "dust", "chip"];

    readonly Vector3[] _colors;

    /// <summary>White for every task: for a palette that cannot be read.</summary>
    public Palette() => _colors = [.. Tasks.Select(_ => Vector3.One)];

    public Palette(Line line) => _colors = [.. Tasks.Select((_, i) => line.Light(i + 1))];

    /// <summary>A task of this palette, or a colour of its own (rrggbb).</summary>
    public Vector3 Find(string word)
    {
        if (Array.IndexOf(Tasks, word) is var i and >= 0)
            return _colors[i];
        if (word.Length != 6 || !word.All(char.IsAsciiHexDigit))
            throw new FormatException($"'{word}' is neither a colour (rrggbb) nor one of {string.Join(", ", Tasks)}");
        float Light(int at) => MathF.Pow(Convert.ToInt32(word.Substring(at, 2), 16) / 255f, 2.2f);
        return new Vector3(Light(0), Light(2), Light(4));
    }
}
