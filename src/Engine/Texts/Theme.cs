using System.Numerics;

namespace Clankdown.Engine;

/// <summary>The interface's colours and text styles by name, as content/interface.theme lists them.</summary>
public sealed class Theme
{
    const string File = "interface.theme";

    static readonly TextStyle Unknown = new("", FontWeight.Regular, 18, Vector4.One, Vector4.One);

    readonly ContentFolder _content;
    readonly Dictionary<string, Vector4> _colors = [];
    readonly Dictionary<string, TextStyle> _styles = [];

    Theme(ContentFolder content)
    {
        _content = content;
        content.ReadLines(File, Read, remark: "//");
    }

    public static Theme Current => ContentFolder.Shipped.Once(static () => new Theme(ContentFolder.Shipped));

    /// <summary>A style that the code asks for. If it is missing, that is logged once and a plain one is used.</summary>
    public TextStyle Style(string name) => Find(name, ReadStyle) ?? Unknown;

    /// <summary>A colour that the code asks for. If it is missing, that is logged once and white is used.</summary>
    public Vector4 Color(string name) => Find<Vector4?>(name, name => ReadColor(name)) ?? Vector4.One;

    /// <summary>A style that content names. If it is missing, the caller reports where.</summary>
    public TextStyle ReadStyle(string name) => _styles.GetValueOrDefault(name) ?? throw new FormatException($"the theme has no text style \"{name}\"");

    /// <summary>A colour as content writes it: by its name or as "#RRGGBB", with an opacity behind "@": "amber@0.5".</summary>
    public Vector4 ReadColor(string text)
    {
        string[] part = text.Split('@');
        Vector4 color = part[0].StartsWith('#') ? Rgb.Read(part[0]).Color
            : _colors.TryGetValue(part[0], out Vector4 known) ? known
            : throw new FormatException($"the theme has no colour \"{part[0]}\"");
        return part.Length == 1 ? color : color with { W = Numeral.Read(part[1]) };
    }

    /// <summary>A name stays known if its value is wrong: then only this line is reported, not every place that uses the name.</summary>
    void Read(TextLine line)
    {
        if (line[0] == "style")
        {
            _styles[line[1]] = Unknown;
            _styles[line[1]] = Style(line.Words);
        }
        else
        {
            _colors[line[0]] = Vector4.One;
            _colors[line[0]] = Rgb.Read(line[1]).Color;
        }
    }

    TextStyle Style(string[] words)
    {
        string[] colors = words[4].Split('/');
        TextStyle style = new(words[1], FontWeight.Named(words[2]), Numeral.Read(words[3]), ReadColor(colors[0]), ReadColor(colors[^1]));
        foreach (string option in words.Skip(5))
        {
            string[] part = option.Split('=', ':');
            style = part[0] switch
            {
                "outline" => style with { Outlines = [.. style.Outlines, (ReadColor(part[1]), Numeral.Read(part[2]))] },
                "glow" => style with { Glow = ReadColor(part[1]) },
                "track" => style with { Tracking = Numeral.Read(part[1]) },
                "flat" => style with { Shadow = false },
                "caps" => style with { Capitals = true },
                _ => throw new FormatException($"\"{option}\" is none of outline=, glow=, track=, flat, caps"),
            };
        }
        return style;
    }

    T? Find<T>(string name, Func<string, T> read)
    {
        try
        {
            return read(name);
        }
        catch (FormatException e)
        {
            _content.Report(new($"content/{File}", e.Message));
            return default;
        }
    }
}
