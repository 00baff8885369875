using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>
/// Finds a number that is far larger or smaller than all others at its place in the files of its kind: "radius 45" where every other radius is between 0.1 and 6.
/// Mostly it has lost its point. Whoever means it names it again in a remark on the same line, in a table on the line above, and says why.
/// </summary>
static partial class FigureCheck
{
    const int LeastOthers = 30;         // fewer, such as the turns of a single prop, do not show what is usual,
    const int LeastAlike = 15;          // unless they are all much the same
    const float MostTimes = 3;
    const int LastPlace = 8;            // the corners of a long outline are all alike

    /// <summary>Between the bars of a song: there "84868486" is a drum.</summary>
    const string Bar = "|";

    const string Typeface = "interface.typeface", Tables = "tables";

    static readonly string[] Kinds = ["arenas", "clips", "drawings", "effects", "robots", "songs", "sounds", Typeface];

    /// <param name="Column">The first word of the line, the last word before the number, and how many numbers stand between.</param>
    readonly record struct Figure((string Command, string Option, int Place) Column, float Number, TextLine Line)
    {
        public float Size => Math.Abs(Number);
    }

    /// <summary>One check for each kind of file, and for each table.</summary>
    public static IEnumerable<Check> Each =>
    [
        .. Kinds.Select(kind => new Check(_ => Find(Lines(kind), $"behind it: {RemarkOf(kind)}"))),
        .. ContentFolder.Shipped.List(Tables).Select(name => new Check(_ => Find(Cells(ContentFolder.Shipped.Table(name + ".csv"), name + ".csv"), "above it: #"))),
    ];

    static string RemarkOf(string kind) => kind is "drawings" or Typeface ? "//" : "#";

    static IEnumerable<TextLine> Lines(string kind) =>
        kind == Typeface ? TextLine.Read(ContentFolder.Shipped, kind, RemarkOf(kind)) : Check.Lines(kind, RemarkOf(kind));

    /// <summary>Each field of a table as a line that begins with the field's name.</summary>
    static IEnumerable<TextLine> Cells(DataFile table, string file) =>
        from row in table.Rows from field in table.Fields where !field.StartsWith('#') select new TextLine(file, row.Line, $"{field} {row[field]}");

    static IEnumerable<string> Find(IEnumerable<TextLine> lines, string remark)
    {
        foreach (Figure[] column in lines.SelectMany(Read).GroupBy(figure => figure.Column).Select(column => column.ToArray()).Where(column => column.Length > LeastAlike))
        {
            Array.Sort(column, (a, b) => a.Size.CompareTo(b.Size));
            if (IsFar(column[^1], column[..^1]))
                yield return Tell(column[^1], column[..^1], remark);
            if (IsFar(column[0], column[1..]))
                yield return Tell(column[0], column[1..], remark);
        }
    }

    /// <param name="others">The smallest first.</param>
    static bool IsFar(Figure odd, Figure[] others)
    {
        float least = others[0].Size, most = others[^1].Size;
        return odd.Size > 0 && most > 0 && (odd.Size > MostTimes * most || odd.Size * MostTimes < least)
            && (others.Length >= LeastOthers || most <= MostTimes * least) && !IsExplained(odd.Line);
    }

    static string Tell(Figure odd, Figure[] others, string remark) =>
        $"{odd.Line.Where}: {$"{odd.Column.Command} … {odd.Column.Option}".Trim(' ', '…')} {odd.Number}: elsewhere {others.Min(other => other.Number)} to {others.Max(other => other.Number)}. "
            + $"If it is meant, say why {remark} {odd.Number}: …";

    /// <summary>Whether a remark names a number of the line. Others only say what it is.</summary>
    internal static bool IsExplained(TextLine line) => Remark(line).Split(' ').Select(word => word.TrimEnd(':', ',', '.'))
        .Any(word => Numeral.TryRead(word, out float number) && Read(line).Any(figure => figure.Number == number));

    static string Remark(TextLine line)
    {
        string[] lines = ContentFolder.Shipped.Text(line.File)!.Split('\n');
        return !line.File.StartsWith(Tables, StringComparison.Ordinal) ? lines[line.Row - 1].Trim()[line.Text.Length..]
            : lines[line.Row - 2] is ['#', ..] and var above ? above : "";
    }

    static IEnumerable<Figure> Read(TextLine line)
    {
        if (line.Words.Contains(Bar))
            yield break;

        string option = "";
        int place = 0;
        foreach (string part in line.Words.Skip(1).SelectMany(word => Signs().Split(word)))
            if (Rgb.TryRead(part, out _))
                continue;
            else if (Numeral.TryRead(part.TrimEnd('o', 'b'), out float number))          // "7o" is a round corner of a letter
                yield return new((NameOf(line.Words[0]), option, place = Math.Min(place + 1, LastPlace)), number, line);
            else if (part != "")
                (option, place) = (NameOf(part), 0);
    }

    /// <summary>A single letter only names a material or a glyph: what follows it is alike for all of them.</summary>
    static string NameOf(string word) => word.Length > 1 ? word : "";

    /// <summary>What stands between the numbers of a range, a curve or a corner: ".2...5", "1>.4@.3", "5,7".</summary>
    [GeneratedRegex(@"\.\.(?=[\d.])|[,;:=/<>()~@]")]
    private static partial Regex Signs();
}
