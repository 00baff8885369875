using System.Collections.Concurrent;

namespace Clankdown.Engine;

/// <summary>
/// The game's own font: strokes on a grid, which the comment at the top of the file explains, with kerning for each pair of letters.
/// Immutable, so several games may use it at once. A letter with a mistake is left out, and an installed font is used for it.
/// </summary>
public sealed class Typeface
{
    /// <summary>Heights as parts of the font size.</summary>
    public const float Capital = 0.70f, Small = 0.525f, Descent = 0.20f;

    const string File = "interface.typeface";
    const float Hollow = 0.16f, HollowPart = 0.85f;      // letters with an open side, such as L or T, come closer: at most by this much
    const float Nearest = 0.5f, MarkGap = 0.6f, DigitGap = 0.92f;

    readonly Dictionary<char, Letter> _letters = [];
    readonly ConcurrentDictionary<(char, FontWeight), LetterSides> _sides = [];
    readonly ConcurrentDictionary<(char, char, FontWeight), float> _gaps = [];

    Typeface(ContentFolder content)
    {
        Dictionary<string, Stroke[]> marks = [];
        content.ReadLines(File, line => Read(line.Text, marks), remark: "//");
        if (_letters.Count == 0)
            content.Report(new($"content/{File}:1", "there is no letter"));
    }

    public static Typeface Of(ContentFolder content) => content.Once(() => new Typeface(content));

    public bool Has(char c) => _letters.ContainsKey(c);

    /// <summary>The letter's lines at a pixel size, hinted to whole pixels.</summary>
    public LetterShape Shape(char c, FontWeight weight, float size) => new(_letters[c], weight, size, whole: true);

    /// <summary>Width of the letter's ink at a pixel size.</summary>
    public float Width(char c, FontWeight weight, float size) => new LetterGrid(weight, size, whole: true).X(_letters[c].Right) + weight.Stem * size / 2;

    /// <summary>Kerning: white space between two letters, as a part of the font size.</summary>
    public float Gap(char a, char b, FontWeight weight)
    {
        if (_gaps.TryGetValue((a, b, weight), out float gap))
            return gap;

        bool areDigits = char.IsAsciiDigit(a) && char.IsAsciiDigit(b);
        gap = areDigits ? weight.Space * DigitGap : Measure(a, b, weight);
        _gaps[(a, b, weight)] = gap;
        return gap;
    }

    float Measure(char a, char b, FontWeight weight)
    {
        LetterSides left = Sides(a, weight), right = Sides(b, weight);
        int low = Math.Max(LetterSides.FirstWithInk, Math.Max(left.Low, right.Low)), high = Math.Min(left.High, right.High);
        if (high < low)
            (low, high) = (LetterSides.FirstWithInk, 18);
        float hollow = 0, nearest = LetterSides.Far;
        for (int i = low; i <= high; i++)
            hollow += MathF.Min(Hollow, left.Right[i]) + MathF.Min(Hollow, right.Left[i]);
        for (int i = 0; i < LetterSides.Bands; i++)
            for (int j = Math.Max(0, i - 1); j <= Math.Min(LetterSides.Bands - 1, i + 1); j++)
                nearest = MathF.Min(nearest, left.Right[i] + right.Left[j]);
        float gap = weight.Space - HollowPart * hollow / (high - low + 1);
        gap = MathF.Max(gap, weight.Space * Nearest - nearest);
        return char.IsLetter(a) && char.IsLetter(b) ? gap : MathF.Max(gap, weight.Space * MarkGap);
    }

    LetterSides Sides(char c, FontWeight weight) => _sides.GetOrAdd((c, weight), key => LetterSides.Of(_letters[key.Item1], key.Item2));

    void Read(string line, Dictionary<string, Stroke[]> marks)
    {
        if (line.StartsWith("mark ") && line.Split(' ', 3) is [_, var name, var strokes])
            marks[name] = Strokes(strokes);
        else if (!_letters.TryAdd(line[0], Letter(line[1..].Trim(), marks)))
            throw new FormatException($"{line[0]} stands here twice");
    }

    Letter Letter(string text, Dictionary<string, Stroke[]> marks)
    {
        if (!text.StartsWith('='))
            return new(Strokes(text), null);

        if (text.Length < 2 || text.Length > 2 && !text[2..].StartsWith(" +", StringComparison.Ordinal))
            throw new FormatException($"\"{text}\" names no other letter (write =a or =a +grave)");

        Letter source = _letters.GetValueOrDefault(text[1]) ?? throw new FormatException($"no letter {text[1]} stands above");
        int plus = text.IndexOf('+', 2);
        if (plus < 0)
            return source;

        string mark = text[(plus + 1)..].Trim();
        Stroke[] accent = marks.GetValueOrDefault(mark) ?? throw new FormatException($"there is no mark \"{mark}\"");
        return new(source.Strokes, new(accent, (source.Left + source.Right) / 2, source.Top > 8, mark == "ced"));
    }

    static Stroke[] Strokes(string text) => [.. text.Split(" ; ").Select(Line)];

    static Stroke Line(string text)
    {
        bool narrow = false, closed = false, dot = false;
        List<StrokePoint> points = [];
        foreach (string word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            narrow |= word == "#";
            closed |= word == "z";
            dot |= word[0] == '@';
            if (word is not ("#" or "z"))
                points.Add(Point(word.TrimStart('@')));
        }
        if (points.Count < (dot ? 1 : 2))
            throw new FormatException("a stroke leads from one point to another");
        return new([.. points], closed, narrow, dot);
    }

    static StrokePoint Point(string word)
    {
        bool cut = word.EndsWith('b');
        string[] part = word.TrimEnd('b').Split('o');
        string[] place = part[0].Split(',');
        float radius = part.Length == 1 ? 0 : part[1] == "" ? -1 : Numeral.Read(part[1]);
        if (place.Length != 2 || part.Length > 2)
            throw new FormatException($"\"{word}\" is no point (write x,y)");
        return new(Numeral.Read(place[0]), Numeral.Read(place[1]), radius, cut);
    }
}
