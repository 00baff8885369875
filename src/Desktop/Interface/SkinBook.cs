using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>All skins by name.</summary>
sealed class SkinBook
{
    const int LargestPatch = 1900, MostBleed = 200;
    const string File = "drawings/skins.txt", Held = "-down";

    readonly Dictionary<string, Skin> _skins = [];
    readonly Dictionary<string, string> _down = [];

    public SkinBook()
    {
        List<(Skin Skin, string Like, TextLine Line)> likes = [];
        Skin? open = null;
        ContentFolder.Shipped.ReadLines(File, line =>
        {
            if (line[0] != "skin")
            {
                (open ?? throw new FormatException($"\"{line.Text}\" belongs to no skin")).Steps.Add(line);
                return;
            }
            Dictionary<string, string> options = line.Options(from: 2);
            _skins[line[1]] = open = Read(options);
            if (options.TryGetValue("like", out string? like))
                likes.Add((open, like, line));
        }, remark: "//");
        foreach (var (skin, like, line) in likes)
            ContentFolder.Shipped.Try(() => skin.Steps.AddRange(this[like]?.Steps ?? throw new ContentError(line.Where, $"there is no skin \"{like}\"")));
        foreach (string name in _skins.Keys.Where(name => name.EndsWith(Held)))
            _down[name[..^Held.Length]] = name;
    }

    static Skin Read(Dictionary<string, string> options)
    {
        string[] edges = options.GetValueOrDefault("edge", "0,0").Split(',');
        float edgeX = Numeral.Read(edges[0]), edgeY = edges.Length > 1 ? Numeral.Read(edges[1]) : 0;
        int bleed = Number(options, "bleed", 0, MostBleed), most = Number(options, "most", LargestPatch, LargestPatch);
        return new(bleed, edgeX, edgeY, most, DrawingFile.Names(options), []);
    }

    public Skin? this[string name] => _skins.GetValueOrDefault(name);

    /// <summary>A skin that should exist. If it is missing, that is logged and nothing is drawn.</summary>
    public Skin Get(string name)
    {
        if (this[name] is { } skin)
            return skin;

        Log.Error($"content/{File}: there is no skin \"{name}\"");
        return _skins[name] = new(0, 0, 0, LargestPatch, [], []);
    }

    /// <summary>The skin of a button while it is held, if it has one.</summary>
    public string? Down(string name) => _down.GetValueOrDefault(name);

    static int Number(Dictionary<string, string> options, string name, int otherwise, int most) =>
        options.TryGetValue(name, out string? text) ? Numeral.Count(name, text, most) : otherwise;
}

/// <summary>A widget's look (nine-slice) as content/drawings/skins.txt describes it, in units of the screen.</summary>
/// <param name="Bleed">The room for glow and shadow around it.</param>
/// <param name="EdgeX">The width of the left and right part that is not stretched; 0: the skin is painted in its full width.</param>
/// <param name="Most">The largest side in pixels that is painted; a larger skin is stretched, which soft light allows.</param>
/// <param name="Names">The values of "$name" in its steps.</param>
sealed record Skin(float Bleed, float EdgeX, float EdgeY, int Most, Dictionary<string, string> Names, List<TextLine> Steps);
