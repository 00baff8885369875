using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>One line of a recipe: a verb, its values, then options with their own values. Every mistake is reported with file and line number.</summary>
public sealed class Line
{
    static readonly HashSet<string> OptionWords =
    [
        "at", "rot", "size", "copies", "arc", "ring", "bevel", "taper", "push", "squash", "sides", "corner", "rough", "ribs", "alongx", "alongz", "smooth",
        "only", "twin", "on", "to", "stiff", "hangs", "wear", "coat", "glow", "pattern",
        "of", "spin", "swing", "glide", "pass", "stamp", "blink", "cell", "react", "rows", "step", "cloth", "rim", "cheer", "jitter",
        "lit", "box", "fall", "wander", "streak", "flicker", "width", "wet", "polish", "pool", "reach",
    ];

    readonly ContentFolder _folder;
    readonly TextLine _line;
    readonly Dictionary<string, List<string>> _values = [];
    readonly Dictionary<string, int> _read = new() { [""] = 0 };         // how many values of each option have been read
    public readonly string Verb;

    Line(ContentFolder folder, TextLine line)
    {
        (_folder, _line) = (folder, line);
        List<string> words = Split(line.Text);
        Verb = words[0];
        int names = Verb == "material" ? 3 : 1;         // the first words are names, even if they look like options
        List<string> values = _values[""] = [];
        for (int i = 1; i < words.Count; i++)
            if (i > names && OptionWords.Contains(words[i]))
                _values[words[i]] = values = [];
            else
                values.Add(words[i]);
    }

    /// <summary>All lines of a recipe; "#" starts a comment.</summary>
    public static IEnumerable<Line> Read(ContentFolder folder, string file) => TextLine.Read(folder, file).Select(line => new Line(folder, line));

    /// <summary>Words are separated by spaces; "several words" in quotation marks count as one.</summary>
    static List<string> Split(string text)
    {
        List<string> words = [];
        string[] quoted = text.Split('"');
        for (int i = 0; i < quoted.Length; i++)
            if (i % 2 == 1)
                words.Add(quoted[i]);
            else
                words.AddRange(quoted[i].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        return words;
    }

    public ContentError Error(string what, Exception? cause = null) => new(_line.Where, $"{_line.Text}: {what}", cause);

    /// <summary>Parses this line. Any exception is reported with its file and line; options and values that were not read are mistakes, too.</summary>
    public void ReadBy(Action<Line> reader)
    {
        try
        {
            reader(this);
        }
        catch (Exception e)
        {
            _folder.Report(e as ContentError ?? Error(e.Message, e));
            return;
        }
        if (Unknown is { } unknown)
            _folder.Report(Error($"'{unknown}' means nothing here"));
    }

    /// <summary>An option or a value that was not read.</summary>
    string? Unknown
    {
        get
        {
            if (_values.Keys.FirstOrDefault(option => !_read.ContainsKey(option)) is { } unread)
                return unread;
            foreach (var (option, values) in _values)
                if (values.Count > _read[option])
                    return values[_read[option]];
            return null;
        }
    }

    /// <summary>Everything behind the verb as free text, without options.</summary>
    public string Rest
    {
        get
        {
            Skip();
            return _line.Text[Verb.Length..].Trim();
        }
    }

    /// <summary>Counts all values as read, so that none is reported as unknown.</summary>
    public void Skip()
    {
        foreach (string option in _values.Keys)
            Words(option);
    }

    public bool Has(string option)
    {
        _read.TryAdd(option, 0);
        return _values.ContainsKey(option);
    }

    /// <summary>How many values an option has ("" = those directly after the verb).</summary>
    public int Length(string option = "") => Has(option) ? _values[option].Count : 0;

    /// <summary>All values of an option.</summary>
    public IReadOnlyList<string> Words(string option = "")
    {
        _read[option] = Length(option);
        return Has(option) ? _values[option] : [];
    }

    public string Word(int i, string option = "")
    {
        if (i >= Length(option))
            throw Error(option == "" ? "a value is missing" : $"'{option}' needs more values");

        _read[option] = Math.Max(_read[option], i + 1);
        return _values[option][i];
    }

    /// <summary>Words that belong together, such as "L UpperArm", without the last ones.</summary>
    public string Name(string option = "", int without = 0)
    {
        int words = Math.Max(0, Length(option) - without);
        string name = string.Join(' ', Enumerable.Range(0, words).Select(i => Word(i, option)));
        return name != "" ? name : throw Error("a name is missing");
    }

    public float Number(int i, string option = "") => ToNumber(Word(i, option));

    /// <summary>A count, within sensible limits.</summary>
    public int Count(int i, string option = "") => Numeral.Count(option == "" ? Verb : option, Word(i, option));

    public float Number(string option, float otherwise) => Length(option) > 0 ? Number(0, option) : otherwise;

    float ToNumber(string word) => Numeral.TryRead(word, out float number) ? number : throw Error(Numeral.Mistake(word));

    /// <summary>All numbers that follow an option, from one position on.</summary>
    public float[] Numbers(int from, string option = "") => [.. Words(option).Skip(from).Select(ToNumber)];

    public Vector3 Vector(string option, int from = 0) =>
        Has(option) ? new(Number(from, option), Number(from + 1, option), Number(from + 2, option)) : Vector3.Zero;

    /// <summary>The last three words of an option.</summary>
    public Vector3 Last(string option = "") => Length(option) >= 3 ? Vector(option, Length(option) - 3) : throw Error("needs x y z");

    /// <summary>One or two numbers: the second repeats the first when it is left out.</summary>
    public Vector2 Pair(string option, float otherwise) =>
        Length(option) == 0 ? new Vector2(otherwise) : new Vector2(Number(0, option), Number(Length(option) > 1 ? 1 : 0, option));

    public Rgb Rgb(int i, string option = "")
    {
        string word = Word(i, option);
        return Engine.Rgb.TryRead(word, out Rgb colour) ? colour : throw Error($"'{word}' is not a colour (rrggbb)");
    }

    public Vector3 Light(int i, string option = "") => Rgb(i, option).Light;
}
