using System.Numerics;
using System.Xml;
using System.Xml.Linq;

namespace Clankdown.Engine;

/// <summary>
/// An element of a layout, with the parameters of its part filled in. It is parsed once, however often it is built.
/// An attribute that cannot be read is reported and counts as missing.
/// </summary>
/// <param name="user">The element that uses the part in which this one stands.</param>
sealed class LayoutElement(XElement element, string file, IReadOnlyDictionary<string, string> given, LayoutElement? user = null)
{
    readonly HashSet<string> _asked = ["need", "sample"];
    LayoutElement? _part;
    bool _isKnown;

    public string Kind { get; } = element.Name.LocalName;

    /// <summary>Its file and line, "screens/shop_screen.xml:12".</summary>
    public string Source => field ??= $"{file}:{((IXmlLineInfo)element).LineNumber}";

    string Where => $"content/{Source}";

    public LayoutElement[] Below => field ??= [.. element.Elements().Select(below => new LayoutElement(below, file, given, user))];

    /// <summary>All attributes with their parameters filled in; empty if the parameter was not given.</summary>
    public KeyValuePair<string, string>[] Values =>
        field ??= [.. element.Attributes().Select(a => KeyValuePair.Create(a.Name.LocalName, Fill(a.Value) ?? ""))];

    /// <summary>Whether one of the parameters that its "need" names was given.</summary>
    public bool IsNeeded
    {
        get
        {
            if (element.Attribute("need") is not { } need)
                return true;
            return need.Value.Split(' ').Any(name => given.GetValueOrDefault(name) is { Length: > 0 });
        }
    }

    /// <summary>The part that this element uses, with its attributes as parameters.</summary>
    public LayoutElement Use(Layout part)
    {
        lock (_asked)
            _asked.UnionWith(part.Parameters);
        return _part ??= part.With(new(Values), this);
    }

    /// <summary>Reports a mistake in this element, with its line.</summary>
    public void Report(string mistake, Exception? cause = null) =>
        ContentFolder.Shipped.Report(new(Where, user == null ? mistake : $"{mistake} (used at {user.Where})", cause));

    /// <summary>Reports the first attribute that was never read, which is probably a typo. Called once the whole element is built.</summary>
    public void ReportUnknown()
    {
        if (_isKnown || Values.Any(value => value.Value == ""))
            return;

        _isKnown = true;
        lock (_asked)
            if (Values.FirstOrDefault(value => !_asked.Contains(value.Key)) is { Key: { } unknown })
                Report($"{unknown}: this means nothing here");
    }

    public bool Has(string name) => this[name] != null;

    /// <summary>An attribute's value; null if it is missing, empty, or a parameter that was not given.</summary>
    public string? this[string name]
    {
        get
        {
            if (!_isKnown)
                lock (_asked)
                    _asked.Add(name);
            foreach ((string known, string value) in Values)
                if (known == name)
                    return value.Length > 0 ? value : null;
            return null;
        }
    }

    public string Text(string name, string otherwise) => this[name] ?? otherwise;

    public int Count(string name, int otherwise) => Read(name, static (name, text) => Numeral.Count(name, text), otherwise);

    public float Number(string name, float otherwise) => Read(name, static (name, text) => Numeral.Read(name, text), otherwise);

    public Vector2? Pair(string name) => Read(name, ReadPair);

    /// <summary>One number for both directions, or two with a comma.</summary>
    public Vector2? Scale(string name) => Read<Vector2?>(name, static (name, text) => text.Contains(',') ? ReadPair(name, text) : new(Numeral.Read(name, text)));

    public Vector4? Color(string name) => Read<Vector4?>(name, static (_, text) => Theme.Current.ReadColor(text));

    public Vector2? Point(string name) => Read(name, static (name, text) =>
        ScreenPoint.Named(text) ?? throw new FormatException($"{name}: \"{text}\" is no point like TopLeft or Center"), default(Vector2?));

    /// <summary>Reads an attribute by this parser, which gets its name and its text.</summary>
    public T? Read<T>(string name, Func<string, string, T> read, T? otherwise = default)
    {
        if (this[name] is not { } text)
            return otherwise;

        try
        {
            return read(name, text);
        }
        catch (Exception e) when (e is FormatException or KeyNotFoundException)
        {
            Report(e.Message, e);
            return otherwise;
        }
    }

    static Vector2? ReadPair(string name, string text) =>
        text.Split(',') is [var x, var y]
            ? new(Numeral.Read(name, x), Numeral.Read(name, y))
            : throw new FormatException($"{name}: \"{text}\" is not two numbers with a comma");

    /// <summary>Fills in the parameters: "{name}", or "{name|default}". Null if one is missing.</summary>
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
