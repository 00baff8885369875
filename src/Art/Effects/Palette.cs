using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>The colours that recipes name by their role, from the hottest to the coldest.</summary>
public sealed class Palette
{
    static readonly string[] Roles = ["white", "hot", "main", "deep", "dust", "chip"];

    readonly Vector3[] _colors;

    /// <summary>White for every role: for a palette that cannot be read.</summary>
    public Palette() => _colors = [.. Roles.Select(_ => Vector3.One)];

    public Palette(Line line) => _colors = [.. Roles.Select((_, i) => line.Light(i + 1))];

    /// <summary>A role of this palette, or a colour of its own (rrggbb).</summary>
    public Vector3 Find(string word)
    {
        int role = Array.IndexOf(Roles, word);
        if (role >= 0)
            return _colors[role];
        if (Rgb.TryRead(word, out Rgb colour))
            return colour.Light;

        throw new FormatException($"'{word}' is neither a colour (rrggbb) nor one of {string.Join(", ", Roles)}");
    }
}
