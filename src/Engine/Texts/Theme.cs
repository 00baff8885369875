using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The interface's colours and text styles by name, as content/interface.theme lists them.</summary>
public sealed class Theme
{
    readonly Dictionary<string, Vector4> _colors = [];
    readonly Dictionary<string, TextStyle> _styles = [];

    public Theme(ContentFolder content, string file) => content.ReadLines(file, Read, remark: "//");

    public static Theme Current =>
        Content.Load<Theme>("interface") ?? throw new InvalidDataException("The interface cannot be shown without content/interface.theme.");

    public TextStyle Style(string name) => _styles.GetValueOrDefault(name) ?? throw new KeyNotFoundException($"the theme has no text style \"{name}\"");

    /// <summary>A colour by its name or as "#RRGGBB"; "@" and a part behind it makes it transparent: "amber@0.5".</summary>
    public Vector4 Color(string name)
    {
        string[] part = name.Split('@');
        Vector4 color = part[0][0] == '#' ? Rgb.Read(part[0]).Color
            : _colors.TryGetValue(part[0], out Vector4 known) ? known
            : throw new KeyNotFoundException($"the theme has no colour \"{part[0]}\"");
        return part.Length == 1 ? color : color with { W = Numeral.Read(part[1]) };
    }

    void Read(TextLine line)
    {
        if (line[0] == "style")
            _styles[line[1]] = Style(line.Words);
        else
            _colors[line[0]] = Rgb.Read(line[1]).Color;
    }

    TextStyle Style(string[] words)
    {
        string[] colors = words[4].Split('/');
        TextStyle style = new(words[1], Weight.Named(words[2]), Numeral.Read(words[3]), Color(colors[0]), Color(colors[^1]));
        foreach (string option in words.Skip(5))
        {
            string[] part = option.Split('=', ':');
            style = part[0] switch
            {
                "outline" => style with { Outline = (Color(part[1]), Numeral.Read(part[2])) },
                "glow" => style with { Glow = Color(part[1]) },
                "track" => style with { Tracking = Numeral.Read(part[1]) },
                "flat" => style with { Shadow = false },
                "caps" => style with { Capitals = true },
                _ => throw new FormatException($"\"{option}\" is none of outline=, glow=, track=, flat, caps"),
            };
        }
        return style;
    }
}
