/*
 * Turns the words of a step into a Skia path, which the caller has to dispose of. A first word
 * beginning with "M" marks path data; otherwise it names a shape, and numbers follow.
 */
using Clankdown.Engine;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>Parses a shape: SVG path data, or a name with numbers.</summary>
static class DrawingShapes
{
    public static SKPath Read(ReadOnlySpan<string> words)
    {
        if (words[0][0] == 'M')
            return Path(string.Join(' ', words!));

        float[] n = new float[words.Length - 1];
        for (int i = 0; i < n.Length; i++)
            n[i] = Numeral.Read(words[i + 1]);
        // Numbers are shifted by one against the words, so words[5] is n[4]. "box 10 20 30 40"
        // spans 10, 20 to 40, 60; a fifth number cuts all four corners alike.
        SKPoint at = new(n[0], n[1]);
        return words[0] switch
        {
            "disc" => Shapes.Ring(at, n[2], 0),
            "ring" => Shapes.Ring(at, n[2], n[3]),
            "star" => Shapes.Star(at, n[2], n[3], Numeral.Count("star", words[5])),
            "gear" => Shapes.Gear(at, n[2], n[3], Numeral.Count("gear", words[5])),
            "box" when n.Length > 4 => Shapes.Cut(new(n[0], n[1], n[0] + n[2], n[1] + n[3]), n[4], n[4], n[4], n[4]),
            "box" => Shapes.Cut(new(n[0], n[1], n[0] + n[2], n[1] + n[3]), 0, 0, 0, 0),
            _ => throw new FormatException($"there is no shape \"{words[0]}\""),
        };
    }

    static SKPath Path(string data)
    {
        // Any small letter is refused, even a closing "z", and the message names the first one.
        char relative = data.FirstOrDefault(char.IsAsciiLetterLower);
        if (relative != '\0')
            throw new FormatException($"\"{relative}\" counts from the last point (write {char.ToUpperInvariant(relative)})");

        return SKPath.ParseSvgPathData(data) ?? throw new FormatException($"\"{data.Split(' ')[0]} ...\" is not a path");
    }
}
