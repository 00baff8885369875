using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>An element of a layout, with the parameters of its part filled in. It is read once, however many cards are built from it.</summary>
sealed class LayoutElement(XElement element, IReadOnlyDictionary<string, string> given)
{
    LayoutElement? _part;

    public string Kind { get; } = element.Name.LocalName;

    public int Line => ((IXmlLineInfo)element).LineNumber;

    public LayoutElement[] Below => field ??= [.. element.Elements().Select(below => new LayoutElement(below, given))];

    /// <summary>All attributes as they come out: empty if made of a parameter that nobody gave.</summary>
    public KeyValuePair<string, string>[] Values =>
        field ??= [.. element.Attributes().Select(a => KeyValuePair.Create(a.Name.LocalName, Fill(a.Value) ?? ""))];

    /// <summary>Whether one of the parameters was given that it is there for.</summary>
    public bool IsNeeded => element.Attribute("need") is not { } need || need.Value.Split(' ').Any(name => given.GetValueOrDefault(name) is { Length: > 0 });

    /// <summary>The part that this element uses, with its values as parameters.</summary>
    public LayoutElement Use(LayoutFile part) => _part ??= new(part.Root, new Dictionary<string, string>(Values));

    public bool Has(string name) => this[name] != null;

    /// <summary>An attribute's value; null if it is not there, empty, or made of a parameter that nobody gave.</summary>
    public string? this[string name]
    {
        get
        {
            foreach ((string known, string value) in Values)
                if (known == name)
                    return value.Length > 0 ? value : null;
            return null;
        }
    }

    public string Text(string name, string otherwise) => this[name] ?? otherwise;

    public int Count(string name, int otherwise) => this[name] is { } text ? Numeral.Count(name, text) : otherwise;

    public float Number(string name, float otherwise) => this[name] is { } text ? Numeral.Read(name, text, Extent.Most) : otherwise;

    public Vector2? Pair(string name)
    {
        if (this[name] is not { } text)
            return null;

        string[] part = text.Split(',');
        return part.Length == 2 ? new(Numeral.Read(name, part[0], Extent.Most), Numeral.Read(name, part[1], Extent.Most))
            : throw new FormatException($"{name}: \"{text}\" is not two numbers with a comma");
    }

    public Vector4? Color(string name) => this[name] is { } text ? Theme.Current.Color(text) : null;

    public Vector2? Point(string name) =>
        this[name] is not { } text ? null : ScreenPoint.Named(text) ?? throw new FormatException($"{name}: \"{text}\" is no point like TopLeft or Center");

    /// <summary>Puts the parameters in the place of "{name}"; "{name|this}" has its own value for when none is given. Null if one is missing.</summary>
    string? Fill(string text)
    {
        int open = text.IndexOf('{');
        while (open >= 0)
        {
            int close = text.IndexOf('}', open);
            if (close < 0)
                throw new FormatException($"\"{text}\" opens a parameter and never closes it");
            string[] part = text[(open + 1)..close].Split('|');
            if (given.GetValueOrDefault(part[0]) is not { Length: > 0 } value)
            {
                if (part.Length == 1)
                    return null;
                value = part[1];
            }
            text = text[..open] + value + text[(close + 1)..];
            open = text.IndexOf('{', open + value.Length);
        }
        return text;
    }
}
