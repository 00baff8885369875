using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Writing made of tubes, for neon and painted signs. letters.txt has the strokes of each letter.</summary>
public sealed class Letters
{
    readonly Dictionary<char, List<Vector2[]>> _strokes = [];

    // LETTER x y x y ... / x y ...       in a field one unit high and about .6 wide; "/" starts a new stroke
    public Letters(ContentFolder folder)
    {
        foreach (Line line in Line.Read(folder, "arenas/shared/letters.txt"))
            line.ReadBy(Read);
    }

    void Read(Line line)
    {
        if (line.Verb.Length != 1)
            throw new FormatException("one letter belongs before its strokes");

        _strokes[line.Verb[0]] = [.. string.Join(' ', line.Words()).Split('/').Select(Stroke)];
    }

    static Vector2[] Stroke(string text)
    {
        float[] numbers = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => Numeral.Read("stroke", number, most: 1))];
        if (numbers.Length < 4 || numbers.Length % 2 != 0)
            throw new FormatException("a stroke leads from x y to x y, and perhaps on");
        return [.. numbers.Chunk(2).Select(at => new Vector2(at[0], at[1]))];
    }

    /// <summary>sign MATERIAL "TEXT" height thickness at x y z [rot x y z]: the text is centred on its place.</summary>
    public void Write(MeshBuilder to, Line line, Matrix4x4 here)
    {
        const float Advance = 0.84f;
        string text = line.Word(1).ToUpperInvariant();
        float height = line.Number(2), thick = line.Number(3), x = -text.Length * Advance / 2 + 0.12f;
        to.Transform = Parts.Place(line) * here;
        to.Detail = Detail.Bare;
        foreach (char c in text)
        {
            if (c != ' ')
            {
                if (!_strokes.TryGetValue(c, out var strokes))
                    throw line.Error($"no strokes for the letter '{c}'");
                foreach (Vector2[] stroke in strokes)
                    for (int i = 0; i + 1 < stroke.Length; i++)      // one straight tube a side keeps the corners sharp
                        to.Cable([At(stroke[i], x), At(stroke[i + 1], x)], thick, 0);
            }
            x += Advance;
        }
        Vector3 At(Vector2 p, float left) => new Vector3(left + p.X, p.Y - 0.5f, 0) * height;
    }
}
