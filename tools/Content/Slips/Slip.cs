using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>One character or line of a text file that somebody has mistyped.</summary>
/// <param name="File">Below content/.</param>
/// <param name="Line">Counts from 1.</param>
/// <param name="Text">The whole file as it is now.</param>
sealed partial record Slip(string File, int Line, string Before, string After, string Text)
{
    const string Keys = "abcdefghijklmnopqrstuvwxyz0123456789 .,;:=/\"-_#<>";

    /// <summary>What stands for any number, drum beat or colour.</summary>
    const string Number = "0", Beat = "x", Colour = "#";

    const float Leap = 5;
    const int ColourDigits = 6;

    /// <summary>A whole line is gone or stands there twice.</summary>
    bool IsWholeLine => After == "" || After.Length > Before.Length + 1;

    /// <summary>One number, drum beat, colour or word of prose was replaced by another: any value could be meant, so there is nothing to find.</summary>
    public bool IsOtherValue => Prose.IsFree(this) || !IsWholeLine && Shape(Before).SequenceEqual(Shape(After));

    /// <summary>A number has grown or shrunk so much that it was hardly meant: a point is lost, or a digit too many.</summary>
    bool IsLeap => Numbers(Before).Zip(Numbers(After)).Any(number => Math.Max(number.First / number.Second, number.Second / number.First) is >= Leap and < float.PositiveInfinity);

    /// <summary>
    /// Why this could be a deliberate change, provided that neither the game nor the check has found anything wrong with it; null if it cannot.
    /// Each reason holds for all files: what reads well and leads somewhere is as valid as what stood there.
    /// </summary>
    public string? Purpose =>
        IsOtherValue ? Prose.IsFree(this) || !IsLeap ? "another value" : null
        : IsWholeLine ? Details.Has(File, Before) ? "a detail more or less" : null
        : Shape(Before).Where(IsWord).SequenceEqual(Shape(After).Where(IsWord)) ? "a number more or less, and the line can do with either"
        : Prose.IsSecret(this) ? "another key, id or address"
        : Renamed is { } name && Prose.Neighbours(File).Any(text => Shape(text).Contains(name)) ? "another name that exists"
        : null;

    /// <summary>What the only word that has changed is now.</summary>
    string? Renamed
    {
        get
        {
            string[] before = [.. Shape(Before)], after = [.. Shape(After)];
            string[] changed = [.. before.Zip(after).Where(pair => pair.First != pair.Second).Select(pair => pair.Second)];
            return before.Length == after.Length && changed is [var name] ? name : null;
        }
    }

    public override string ToString() => $"content/{File}:{Line}: \"{Before.Trim()}\" became \"{After.Trim()}\"";

    /// <summary>Null where the line drawn says nothing, or the key pressed changes nothing.</summary>
    public static Slip? Make(string file, string text, Random chance)
    {
        string[] lines = text.Split('\n');
        int row = chance.Next(lines.Length);
        string line = lines[row];
        if (line.Trim() == "")
            return null;

        int at = chance.Next(line.Length);
        string key = $"{Keys[chance.Next(Keys.Length)]}", after = chance.Next(8) switch
        {
            0 => "",
            1 => $"{line}\n{line}",
            2 => line.Insert(at, $"{line[at]}"),
            3 => line.Remove(at, 1),
            4 when at + 1 < line.Length => $"{line[..at]}{line[at + 1]}{line[at]}{line[(at + 2)..]}",
            5 => line.Insert(at, key),
            _ => line[..at] + key + line[(at + 1)..],
        };
        lines[row] = after;
        string changed = string.Join('\n', after == "" ? lines.Where((_, i) => i != row) : lines);
        return Prose.Said(file, line) == Prose.Said(file, after) || Prose.IsRemark(file, text, changed) ? null : new(file, row + 1, line, after, changed);
    }

    /// <summary>The words and signs of a line, without what its numbers, beats and colours are.</summary>
    static IEnumerable<string> Shape(string line)
    {
        foreach (string word in line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            if (IsBeat(word))
                yield return Beat;
            else
                foreach (string part in Signs().Split(word).Where(part => part != ""))
                    yield return IsNumber(part) ? Number : Rgb.TryRead(part, out _) ? Colour : part;
    }

    static IEnumerable<float> Numbers(string line) => line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Where(word => !IsBeat(word))
        .SelectMany(word => Signs().Split(word)).Where(part => part != "" && part.Length != ColourDigits && IsNumber(part)).Select(part => MathF.Abs(Numeral.Read(Bare(part))));

    static bool IsWord(string part) => part is not (Number or Beat or "," or "%");

    /// <summary>The lines of a drawing have a letter before their first number, "M34 2", round corners of the typeface one behind it, "5.8,0o".</summary>
    static bool IsNumber(string word) => Numeral.TryRead(Bare(word), out _);

    static string Bare(string word) => (word is ['M' or 'L' or 'C' or 'Q' or 'H' or 'V', .. var number] ? number : word).TrimEnd('o', 'b');

    /// <summary>What a drum plays in a bar: "..34567X".</summary>
    static bool IsBeat(string word) => word.Length > 1 && word.All(sign => sign is '.' or 'x' or 'X' or 'o' || char.IsAsciiDigit(sign)) && !Numeral.TryRead(word, out _);

    [GeneratedRegex(@"(\.\.|[,;:=|/<>()\[\]""&{}~*+@%])")]
    private static partial Regex Signs();
}
