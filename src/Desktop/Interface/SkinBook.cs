using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>All skins by name.</summary>
sealed class SkinBook
{
    const int LargestPatch = 1900;
    const string Held = "-down";

    readonly Dictionary<string, Skin> _skins = [];
    readonly Dictionary<string, string> _down = [];

    public SkinBook()
    {
        Dictionary<string, string> likes = [];
        List<DrawingStep> steps = [];
        foreach (DrawingStep step in DrawingStep.Read("drawings/skins"))
            if (step.Words[0] != "skin")
                steps.Add(step);
            else
                step.Do(words =>
                {
                    Dictionary<string, string> options = words.Skip(2).Select(w => w.Split('=', 2)).ToDictionary(p => p[0], p => p[1]);
                    string[] edges = options.GetValueOrDefault("edge", "0,0").Split(',');
                    _skins[words[1]] = new(Number(options, "bleed", 0), Numeral.Read(edges[0]), edges.Length > 1 ? Numeral.Read(edges[1]) : 0,
                        (int)Number(options, "most", LargestPatch), options.ToDictionary(o => "$" + o.Key, o => o.Value), steps = []);
                    if (options.TryGetValue("like", out string? like))
                        likes[words[1]] = like;
                });
        foreach ((string name, string like) in likes)
            _skins[name].Steps.AddRange(_skins[like].Steps);
        foreach (string name in _skins.Keys.Where(name => name.EndsWith(Held)))
            _down[name[..^Held.Length]] = name;
    }

    public Skin? this[string name] => _skins.GetValueOrDefault(name);

    /// <summary>The look of a button while it is held, if it has one.</summary>
    public string? Down(string name) => _down.GetValueOrDefault(name);

    static float Number(Dictionary<string, string> options, string name, float otherwise) =>
        options.TryGetValue(name, out string? text) ? Numeral.Read(text) : otherwise;
}
