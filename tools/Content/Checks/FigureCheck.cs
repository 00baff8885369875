namespace Clankdown.Tools;

/// <summary>
/// Finds two numbers that have grown into one, "84105" for "84 105": a figure far beyond all others behind the same word, or one that begins with a needless 0.
/// </summary>
static class FigureCheck
{
    const int LeastRows = 100, MostTimes = 10;         // fewer rows, such as the turns of a single prop, do not show what is usual

    /// <summary>Between the bars of a song: there "84868486" is a drum.</summary>
    const string Bar = "|";

    static readonly string[] Folders = ["arenas", "clips", "drawings", "effects", "songs", "sounds"];

    readonly record struct Figure(string Column, string Word, float Size, TextLine Line);

    public static IEnumerable<string> Find()
    {
        foreach (string folder in Folders)
        {
            Figure[] figures = [.. Check.Lines(folder, folder == "drawings" ? "//" : "#").SelectMany(Read)];
            foreach (Figure figure in figures.Where(figure => figure.Word.TrimStart('-') is ['0', >= '0' and <= '9', ..]))
                yield return $"{figure.Line.Where}: \"{figure.Word}\" begins with a 0: is a space or a point missing?";
            foreach (Figure[] column in figures.GroupBy(figure => figure.Column).Select(column => column.OrderByDescending(figure => figure.Size).ToArray()))
                if (column.Length >= LeastRows && column[0].Size > MostTimes * Math.Max(1, column[1].Size))
                    yield return $"{column[0].Line.Where}: \"{column[0].Word}\" is far more than the {column[1].Word} of all others: is a space or a point missing?";
        }
    }

    /// <summary>The numbers of a line; each belongs to the last word before it, and to its place behind that.</summary>
    static IEnumerable<Figure> Read(TextLine line)
    {
        if (line.Words.Contains(Bar))
            yield break;

        string word = "";
        int place = 0;
        foreach (string part in line.Words)
            if (!Numeral.TryRead(part, out float number))
                (word, place) = (part, 0);
            else if (!Rgb.TryRead(part, out _))
                yield return new($"{word} {++place}", part, Math.Abs(number), line);
    }
}
