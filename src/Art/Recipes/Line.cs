using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// One line of a recipe, for a robot, an arena, an effect or a move: a verb, its values, then options with their own values.
/// Words that nobody reads are mistakes.
/// </summary>
public sealed class Line
{
    readonly ContentFolder _folder;
    readonly TextLine _line;
    readonly string[] _words;
    readonly bool[] _isOption, _isRead;

    Line(ContentFolder folder, TextLine line, IReadOnlySet<string>? options)
    {
        (_folder, _line, _words) = (folder, line, Split(line.Text));
        int names = Verb == "material" ? 2 : 0;
        _isOption = [.. _words.Select((word, i) => i > names && options?.Contains(word) == true)];
        _isRead = new bool[_words.Length];
        _isRead[0] = true;
    }

    public string Verb => _words[0];
    public string File => _line.File;
    public int Row => _line.Row;

    /// <summary>All lines of a recipe; "#" starts a comment.</summary>
    /// <param name="options">The words that are options; null: there are none.</param>
    public static IEnumerable<Line> Read(ContentFolder folder, string file, IReadOnlySet<string>? options = null) =>
        TextLine.Read(folder, file).Select(line => new Line(folder, line, options));

    /// <summary>Words are separated by spaces; "several words" in quotation marks count as one.</summary>
    static string[] Split(string text) =>
        [.. text.Split('"').SelectMany((part, i) => i % 2 == 1 ? [part] : part.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))];

    public ContentError Error(string what) => new(_line.Where, what);

    /// <summary>Parses this line. Any mistake is reported with its file and line, and costs no more than this line.</summary>
    public void ReadBy(Action<Line> reader) => _folder.Try(() => _line.ReadBy(_ =>
    {
        reader(this);
        if (Array.IndexOf(_isRead, false) is >= 0 and var unread)
            throw Error($"'{_words[unread]}' means nothing here");
    }));

    /// <summary>Counts all words as read.</summary>
    public void Skip() => Array.Fill(_isRead, true);

    /// <summary>Everything behind the verb as free text, from one word on.</summary>
    public string Rest(int from = 0)
    {
        Skip();
        return string.Join(' ', _words[(from + 1)..]);
    }

    public bool Has(string option) => Find(option) >= 0;

    /// <summary>How many values an option has ("" = those directly after the verb).</summary>
    public int Length(string option = "")
    {
        int first = Find(option) + 1;
        if (first == 0)
            return 0;

        int next = Array.IndexOf(_isOption, true, first);
        return (next < 0 ? _words.Length : next) - first;
    }

    /// <summary>The place of an option, or of the verb; -1 if it is not there.</summary>
    int Find(string option)
    {
        if (option == "")
            return 0;

        for (int i = 1; i < _words.Length; i++)
            if (_isOption[i] && _words[i] == option)
            {
                _isRead[i] = true;
                return i;
            }
        return -1;
    }

    /// <summary>All values of an option.</summary>
    public string[] Words(string option = "") => [.. Enumerable.Range(0, Length(option)).Select(i => Word(i, option))];

    public string Word(int i, string option = "")
    {
        if (i >= Length(option))
            throw Error(option == "" ? $"'{Verb}' needs more values" : $"'{option}' needs more values");

        int place = Find(option) + 1 + i;
        _isRead[place] = true;
        return _words[place];
    }

    /// <summary>Words that belong together, such as "L UpperArm", without the last ones.</summary>
    public string Name(string option = "", int without = 0)
    {
        int words = Math.Max(0, Length(option) - without);
        string name = string.Join(' ', Enumerable.Range(0, words).Select(i => Word(i, option)));
        return name != "" ? name : throw Error("a name is missing");
    }

    public float Number(int i, string option = "") => Numeral.Read(Word(i, option));

    /// <summary>A count, within sensible limits.</summary>
    public int Count(int i, string option = "") => Numeral.Count(option == "" ? Verb : option, Word(i, option));

    public float Number(string option, float otherwise) => Has(option) ? Number(0, option) : otherwise;

    /// <summary>All numbers that follow the verb, from one position on.</summary>
    public float[] Numbers(int from) => [.. Enumerable.Range(from, Math.Max(0, Length() - from)).Select(i => Number(i))];

    public Vector3 Vector(string option, int from = 0) =>
        Has(option) ? new(Number(from, option), Number(from + 1, option), Number(from + 2, option)) : Vector3.Zero;

    /// <summary>The last three values of the verb.</summary>
    public Vector3 Last() => Length() >= 3 ? Vector("", Length() - 3) : throw Error("needs x y z");

    /// <summary>One or two numbers: the second repeats the first when it is left out.</summary>
    public Vector2 Pair(string option, float otherwise) =>
        Has(option) ? new Vector2(Number(0, option), Number(Length(option) > 1 ? 1 : 0, option)) : new Vector2(otherwise);

    public Rgb Rgb(int i, string option = "") => Engine.Rgb.Read(Word(i, option));

    public Vector3 Light(int i) => Rgb(i).Light;
}
