using System.Globalization;
using Clankdown.Engine;

namespace Clankdown.Desktop.Tools;

/// <summary>The command line options of <see cref="PageViewer"/>. A wrong one throws a <see cref="FormatException"/>.</summary>
sealed class PageOptions(string[] args)
{
    const float SecondsToRest = 1.6f;

    public static readonly IReadOnlyList<string> Known = ["--page", "--picture", "--lang", "--size", "--keys", "--speed"];

    /// <summary>The first option that means nothing here, or null.</summary>
    public string? Unknown => Array.Find(args, arg => arg.StartsWith("--", StringComparison.Ordinal) && !Known.Contains(arg));

    /// <summary>The first page if none is named.</summary>
    public string Page => Text("page", "");

    /// <summary>The file for the picture, as in the game's own option; empty: a window stays open.</summary>
    public string Picture => Text("picture", "");

    public string Language => Parse(args, "lang", Texts.Languages[0], text => Texts.Languages.Contains(text) ? text : throw new FormatException());

    /// <summary>Pages whose speed is measured first.</summary>
    public string[] Measured => Text("speed", "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    public (int Width, int Height) Size { get; } = Parse(args, "size", "1280x720",
        text => text.Split('x') is [var width, var height] ? (Whole(width), Whole(height)) : throw new FormatException());

    /// <summary>Seconds until the picture is taken. They stand behind its file.</summary>
    public float Time { get; } = Array.IndexOf(args, "--picture") is >= 0 and var place && place + 2 < args.Length && !args[place + 2].StartsWith('-')
        ? Numeral.Read(args[place + 2]) : SecondsToRest;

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
