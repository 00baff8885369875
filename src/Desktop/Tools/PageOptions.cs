using System.Globalization;
using Clankdown.Engine;

namespace Clankdown.Desktop.Tools;

/// <summary>The command line options of <see cref="PageViewer"/>. A wrong one throws a <see cref="FormatException"/>.</summary>
sealed class PageOptions(string[] args)
{
    /// <summary>The first page if none is named.</summary>
    public string Page => Text("page", "");

    /// <summary>The file for the picture; empty: a window stays open.</summary>
    public string Shot => Text("shot", "");

    public string Language => Parse(args, "lang", Texts.Languages[0], text => Texts.Languages.Contains(text) ? text : throw new FormatException());

    /// <summary>Pages whose speed is measured first.</summary>
    public string[] Measured => Text("speed", "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    public (int Width, int Height) Size { get; } = Parse(args, "size", "1280x720",
        text => text.Split('x') is [var width, var height] ? (Whole(width), Whole(height)) : throw new FormatException());

    /// <summary>Seconds until the picture is taken.</summary>
    public float Time { get; } = Parse(args, "time", "1.6", Numeral.Read);

    /// <summary>Keys that are pressed one after the other.</summary>
    public Queue<Key> Keys { get; } = Parse(args, "keys", "",
        text => new Queue<Key>(text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<Key>)));

    string Text(string name, string otherwise) => Parse(args, name, otherwise, text => text);

    static T Parse<T>(string[] args, string name, string otherwise, Func<string, T> read)
    {
        int place = Array.IndexOf(args, "--" + name);
        string text = place >= 0 && place + 1 < args.Length ? args[place + 1] : otherwise;
        try
        {
            return read(text);
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            throw new FormatException($"\"{text}\" is not a valid value for --{name}.");
        }
    }

    static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
