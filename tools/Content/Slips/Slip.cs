namespace Clankdown.Tools;

/// <summary>One character or line of a text file that somebody has mistyped.</summary>
/// <param name="File">Below content/.</param>
/// <param name="Line">Counts from 1.</param>
/// <param name="Text">The whole file as it is now.</param>
sealed record Slip(string File, int Line, string Before, string After, string Text)
{
    const string Keys = "abcdefghijklmnopqrstuvwxyz0123456789 .,;:=/\"-_#<>";
    const string Between = " \t,;:=|/<>()[]\"&{}~*+@\r\n";

    /// <summary>A whole line is gone or stands there twice.</summary>
    public bool IsWholeLine => After == "" || After.Length > Before.Length + 1;

    /// <summary>Nobody can tell this from a change on purpose: one number, colour or word of prose stands for another, or a list is a line longer or shorter.</summary>
    public bool MayBeMeant => IsWholeLine || Prose.IsFree(this) || Words(Before) is var before && Words(After) is var after && before.Length == after.Length
        && before.Zip(after).All(pair => pair.First == pair.Second || IsNumber(pair.First) && IsNumber(pair.Second) || IsBeat(pair.First) && IsBeat(pair.Second) || IsColour(pair.First) && IsColour(pair.Second));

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

    static string[] Words(string line) => line.Replace("..", " ").Split(Between.ToCharArray());

    /// <summary>The lines of a drawing have a letter before their first number, "M34 2", round corners of the typeface one behind it, "5.8,0o".</summary>
    static bool IsNumber(string word) =>
        Numeral.TryRead((word is ['M' or 'L' or 'C' or 'Q' or 'H' or 'V', .. var number] ? number : word).TrimEnd('o'), out _);

    /// <summary>What a drum plays in a bar: "..34567X".</summary>
    static bool IsBeat(string word) => word.Length > 1 && word.All(sign => sign is '.' or 'x' or 'X' or 'o' || char.IsAsciiDigit(sign));

    static bool IsColour(string word) => Rgb.TryRead(word, out _);
}
