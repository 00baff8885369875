using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>Reads what the files of drawings and of skins have in common. "//" begins a comment.</summary>
static class DrawingFile
{
    public static IEnumerable<TextLine> Read(string path) =>
        Content.File(path) is { } file ? TextLine.Read(Content.Folder, file, remark: "//") : [];

    /// <summary>Parses a line. One with a mistake is logged and skipped.</summary>
    public static void Take(this TextLine line, Action<TextLine> read)
    {
        try
        {
            line.ReadBy(read);
        }
        catch (ContentError mistake)
        {
            Log.Error(mistake.Message);
        }
    }

    /// <summary>The steps of the drawing that a line belongs to. A line above the first drawing is a mistake.</summary>
    public static List<TextLine>? Begun(this List<TextLine>? steps, TextLine line)
    {
        if (steps == null)
            Log.Error($"{line.Where}: \"{line.Text}\" belongs to no drawing");
        return steps;
    }

    /// <summary>Parses the words from this one on, which have the form name=value.</summary>
    public static Dictionary<string, string> Options(this TextLine line, int from)
    {
        Dictionary<string, string> options = [];
        foreach (string word in line.Words.Skip(from))
            if (word.Split('=', 2) is not [var name, var value])
                throw new FormatException($"\"{word}\" should be name=value");
            else if (!options.TryAdd(name, value))
                throw new FormatException($"{name} is given twice");
        return options;
    }

    /// <summary>The values of "$name" in the following steps.</summary>
    public static Dictionary<string, string> Names(Dictionary<string, string> options) => options.ToDictionary(option => "$" + option.Key, option => option.Value);
}
