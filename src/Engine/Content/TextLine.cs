namespace Clankdown.Engine;

/// <summary>A line of a text file in the content folder. It knows its place, so that error messages can name it.</summary>
/// <param name="Row">Counts from 1.</param>
public sealed record TextLine(string File, int Row, string Text)
{
    public string Where => field ??= $"content/{File}:{Row}";

    public string[] Words { get; } = Text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    public string this[int i] => i < Words.Length ? Words[i] : throw new ContentError(Where, $"a word is missing after \"{Words[^1]}\"");

    /// <summary>All lines of a file that are neither empty nor comments.</summary>
    /// <param name="remark">How a comment begins.</param>
    public static IEnumerable<TextLine> Read(ContentFolder content, string file, string remark = "#") =>
        Read(file, content.Text(file) ?? throw new ContentError($"content/{file}", "the file is missing"), remark);

    /// <summary>The same for a text that has been read already.</summary>
    public static IEnumerable<TextLine> Read(string file, string text, string remark = "#")
    {
        for (int row = 1, from = 0; from < text.Length; row++)
        {
            int end = text.IndexOf('\n', from);
            if (end < 0)
                end = text.Length;
            string line = WithoutRemark(text.AsSpan(from..end), remark);
            if (line != "")
                yield return new(file, row, line);
            from = end + 1;
        }
    }

    /// <summary>Parses this line. Any exception is given the line's place.</summary>
    public void ReadBy(Action<TextLine> reader)
    {
        try
        {
            reader(this);
        }
        catch (Exception e)
        {
            throw Mistake(e);
        }
    }

    /// <summary>What made the parser throw, in words for the author of the line.</summary>
    public ContentError Mistake(Exception e) =>
        e as ContentError ?? new(Where, e is IndexOutOfRangeException or ArgumentOutOfRangeException ? $"\"{Text}\" needs more words" : e.Message, e);

    /// <summary>A comment begins at the start of the line or after a space; "14#2" is a mistyped number.</summary>
    static string WithoutRemark(ReadOnlySpan<char> line, string remark)
    {
        int from = 0;
        while (true)
        {
            int at = line[from..].IndexOf(remark);
            if (at < 0)
                return line.Trim().ToString();

            at += from;
            if (at == 0 || char.IsWhiteSpace(line[at - 1]))
                return line[..at].Trim().ToString();
            from = at + 1;
        }
    }
}
