using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>What the files of drawings and of skins have in common.</summary>
static class DrawingFile
{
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
