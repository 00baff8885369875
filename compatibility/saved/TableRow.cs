using System.Globalization;

namespace Clankdown.Compatibility;

/// <summary>
/// One line of a table. A value that cannot be read is logged with file, line and field; read all of them with `&amp;` to get every mistake at once.
/// </summary>
public sealed class TableRow(GameTable file, int index, string line)
{
    const int NamesWorthListing = 12;

    readonly string[] _fields = line.Split(',');

    public int Count => _fields.Length;

    /// <summary>A trimmed field; empty if the line is too short.</summary>
    public string this[int field] => field < _fields.Length ? _fields[field].Trim() : "";

    /// <summary>A field exactly as it is written.</summary>
    public string Raw(int field) => field < _fields.Length ? _fields[field] : "";

    /// <summary>A text inside this line, read as a line of its own; its mistakes are reported here.</summary>
    public TableRow Inner(string text) => new(file, index, text);

    /// <summary>Several rows that share this line.</summary>
    public IEnumerable<TableRow> Parts(char separator) => line.Split(separator).Select(Inner);

    public bool Text(int field, string name, out string value)
    {
        value = this[field];
        return value.Length > 0 || Fail(name, "is missing");
    }

    public bool Int(int field, string name, out int value) => Whole(this[field], name, out value);

    public bool Float(int field, string name, out float value) => Number(this[field], name, out value);

    public bool Bool(int field, string name, out bool value) =>
        bool.TryParse(this[field], out value) || Fail(name, this[field], "is neither True nor False");

    public bool Enum<T>(int field, string name, out T value) where T : struct, Enum => Member(this[field], name, out value);

    /// <summary>A field that holds a list of names.</summary>
    public bool Enums<T>(int field, string name, char separator, out List<T> values) where T : struct, Enum
    {
        values = [];
        bool good = true;
        foreach (string part in this[field].Split(separator))
        {
            good &= Member(part.Trim(), name, out T value);
            values.Add(value);
        }
        return good;
    }

    public bool Whole(string text, string name, out int value) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value)
        || Fail(name, text, "is not a whole number");

    public bool Number(string text, string name, out float value) =>
        float.TryParse(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint | NumberStyles.AllowExponent,
            CultureInfo.InvariantCulture, out value)
        && float.IsFinite(value)
        || Fail(name, text, "is not a number");

    public bool Member<T>(string text, string name, out T value) where T : struct, Enum =>
        System.Enum.TryParse(text, out value) && System.Enum.IsDefined(value)
        || Fail(name, text, $"is none of {Names<T>(text)}");

    /// <summary>Always false, so that it can end a chain of conditions.</summary>
    public bool Fail(string field, string mistake)
    {
        file.Report(index, $"{field} {mistake}");
        return false;
    }

    bool Fail(string field, string text, string mistake) =>
        text.Length == 0 ? Fail(field, "is missing") : Fail(field + ":", $"\"{text}\" {mistake}");

    static string Names<T>(string text) where T : struct, Enum
    {
        string[] names = System.Enum.GetNames<T>();
        string? meant = names.FirstOrDefault(known => known.Equals(text, StringComparison.OrdinalIgnoreCase));
        return meant != null ? $"{typeof(T).Name} (write {meant})"
            : names.Length <= NamesWorthListing ? string.Join(", ", names)
            : typeof(T).Name;
    }
}
