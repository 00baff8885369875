namespace Clankdown.Compatibility;

/// <summary>
/// A table in one of the older formats: fields in a fixed order, without header and quotes. Downloads can replace it.
/// Every value knows its line, so a mistake reads like a compiler error.
/// </summary>
public sealed class GameTable(string path, string[] lines)
{
    internal const string Missing = "this file is missing. If all of content/data is, write it with \"dotnet run -c Release --project compatibility\"";

    const string End = "#EOF";

    public string Path => path;
    public string[] Lines => lines;

    /// <summary>A missing file is an empty table and one error.</summary>
    public static GameTable Open(string path) => From(path, Utility.GetFileData(path));

    /// <summary>A file that is never replaced by a download; its path has no ending.</summary>
    public static GameTable OpenPackaged(string path) => From(path + ".txt", Utility.GetLocalFileData(path));

    static GameTable From(string path, string[]? lines)
    {
        if (lines != null)
            return new GameTable(path, lines);

        Log.Error($"{path}: {Missing}");
        return new GameTable(path, []);
    }

    /// <summary>A table that is missing altogether is reported once, not again for each of its lines.</summary>
    internal void Report(int index, string mistake)
    {
        if (lines.Length > 0)
            Log.Error($"{path}:{index + 1}: {mistake}");
    }

    /// <summary>A line by its index, counting comments.</summary>
    public TableRow Line(int index) => new(this, index, index < lines.Length ? lines[index] : "");

    /// <summary>The lines from this index on, up to the first one that begins with an empty field.</summary>
    public IEnumerable<TableRow> RowsFrom(int index)
    {
        for (int i = index; i < lines.Length && Line(i)[0].Length > 0; i++)
            yield return Line(i);
    }

    /// <summary>All lines but comments and empty ones. Only some files end at "#EOF"; in the others it is a comment.</summary>
    public IEnumerable<TableRow> Rows(bool untilEnd = false)
    {
        for (int i = 0; i < lines.Length; i++)
        {
            string line = lines[i].Trim();
            if (untilEnd && line == End)
                yield break;
            if (line.Length > 0 && !lines[i].StartsWith('#'))
                yield return new TableRow(this, i, line);
        }
    }

    /// <summary>The rows between a line with "_DATA_START", which names them, and one with "_DATA_END".</summary>
    public IEnumerable<(string Marker, List<TableRow> Rows)> Sections()
    {
        (string Marker, List<TableRow> Rows)? open = null;
        foreach (TableRow row in Rows())
        {
            if (open is not { } section)
            {
                if (row[0].Contains("_DATA_START", StringComparison.Ordinal))
                    open = (row[0], []);
            }
            else if (row[0].Contains("_DATA_END", StringComparison.Ordinal))
            {
                yield return section;
                open = null;
            }
            else
            {
                section.Rows.Add(row);
            }
        }
        if (open is { } last)
            yield return last;
    }
}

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
