using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>All skins by name.</summary>
sealed class SkinBook
{
    const int LargestPatch = 1900, MostBleed = 200;
    const string File = "drawings/skins", Held = "-down";

    readonly Dictionary<string, Skin> _skins = [];
    readonly Dictionary<string, string> _down = [];

    public SkinBook()
    {
        List<(string Name, string Like, TextLine Line)> likes = [];
        List<TextLine>? steps = null;
        foreach (TextLine line in DrawingFile.Read(File))
            if (line[0] == "skin")
                line.Take(Begin);
            else
                steps.Begun(line)?.Add(line);
        foreach (var (name, like, line) in likes)
            line.Take(_ =>
            {
                Skin basis = this[like] ?? throw new FormatException($"there is no skin \"{like}\"");
                _skins[name].Steps.AddRange(basis.Steps);
            });
        foreach (string name in _skins.Keys.Where(name => name.EndsWith(Held)))
            _down[name[..^Held.Length]] = name;

        void Begin(TextLine line)
        {
            Dictionary<string, string> options = line.Options(from: 2);
            Skin skin = Read(options);
            _skins[line[1]] = skin;
            steps = skin.Steps;
            if (options.TryGetValue("like", out string? like))
                likes.Add((line[1], like, line));
        }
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

        Log.Error($"content/{Content.File(File)}: there is no skin \"{name}\"");
        return _skins[name] = new(0, 0, 0, LargestPatch, [], []);
    }

    /// <summary>The skin of a button while it is held, if it has one.</summary>
    public string? Down(string name) => _down.GetValueOrDefault(name);

    static int Number(Dictionary<string, string> options, string name, int otherwise, int most) =>
        options.TryGetValue(name, out string? text) ? Numeral.Count(name, text, most) : otherwise;
}
