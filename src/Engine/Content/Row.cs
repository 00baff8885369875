using System.Globalization;
using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// A row of a <see cref="DataFile"/>. Each read method returns whether the field is valid and reports it if not,
/// so several joined by a single &amp; report all mistakes of the row at once.
/// </summary>
public sealed class Row
{
    const int ManyNames = 12;

    readonly DataFile _file;
    readonly List<string> _fields;

    internal Row(DataFile file, int line, List<string> fields) => (_file, Line, _fields) = (file, line, fields);

    /// <summary>The line of the file in which the row begins, counted from 1.</summary>
    public int Line { get; }

    /// <summary>The field as it stands. If the table has no such column, that is reported, and the field is empty.</summary>
    public string this[string field]
    {
        get
        {
            for (int i = 0; i < _file.Fields.Count; i++)
                if (_file.Fields[i] == field)
                    return _fields[i];
            _file.ReportMissing(field);
            return "";
        }
    }

    public bool Text(string field, out string value)
    {
        value = this[field];
        return value != "" || Missing(field);
    }

    /// <summary>A whole number from 0 on.</summary>
    public bool Int(string field, out int value, int? otherwise = null, int most = int.MaxValue) =>
        Number(field, out value, otherwise, "a whole number") && IsWithin(field, value, most);

    public bool Float(string field, out float value, float? otherwise = null) => Number(field, out value, otherwise, "a number");

    /// <summary>A number from 0 to 100.</summary>
    public bool Percent(string field, out float value) =>
        Float(field, out value) && (value is >= 0 and <= 100 || Wrong(field, this[field], "is not between 0 and 100"));

    /// <summary>A number from 0 to 1: 0.35 for 35 per cent.</summary>
    public bool Share(string field, out float value, float? otherwise = null) =>
        Float(field, out value, otherwise) && (value is >= 0 and <= 1 || Wrong(field, this[field], "is not between 0 and 1 (0.35 is 35 per cent)"));

    /// <summary>A number above 0.</summary>
    public bool Positive(string field, out float value, float? otherwise = null) =>
        Float(field, out value, otherwise) && (value > 0 || Wrong(field, this[field], "is not above 0"));

    /// <summary>An enum member, in exactly these letters.</summary>
    public bool Enum<T>(string field, out T value) where T : struct, Enum => Member(field, this[field], out value);

    /// <summary>Enum members with ":" between them; none at all if one is unknown.</summary>
    public bool Enums<T>(string field, out List<T> values) where T : struct, Enum
    {
        values = [];
        foreach (string text in this[field].Split(':'))
        {
            if (!Member(field, text, out T value))
            {
                values = [];
                return false;
            }
            values.Add(value);
        }
        return true;
    }

    bool IsWithin(string field, int value, int most) =>
        (value >= 0 || Wrong(field, this[field], "is below 0")) && (value <= most || Wrong(field, this[field], $"is above {most}"));

    /// <summary>Reports a mistake that the caller has found in a field; returns false.</summary>
    public bool Wrong(string field, string value, string what)
    {
        _file.Report(Line, $"{field}: \"{value}\" {what}");
        return false;
    }

    /// <summary>An empty field. If the whole column is missing, that has been reported.</summary>
    bool Missing(string field)
    {
        if (_file.Fields.Contains(field))
            _file.Report(Line, $"{field} is missing");
        return false;
    }

    bool Member<T>(string field, string text, out T value) where T : struct, Enum
    {
        value = default;
        if (text == "")
            return Missing(field);

        string[] names = System.Enum.GetNames<T>();
        if (names.Contains(text))
            return System.Enum.TryParse(text, out value);

        if (names.Length <= ManyNames)
            return Wrong(field, text, $"is none of {string.Join(", ", names)}");
        if (Spelling.Nearest(text, names) is { } meant)
            return Wrong(field, text, $"is unknown (write {meant})");
        Type outer = typeof(T).DeclaringType ?? typeof(T);
        string? end = names.FirstOrDefault(name => name.StartsWith("Max", StringComparison.OrdinalIgnoreCase));
        string place = end == null ? "" : $"; a new one goes above {end}";
        return Wrong(field, text, $"is unknown ({outer.Name}.cs lists the names{place})");
    }

    bool Number<T>(string field, out T value, T? otherwise, string kind) where T : struct, INumberBase<T>
    {
        value = otherwise ?? default;
        string text = this[field];
        if (text == "")
            return otherwise != null || Missing(field);
        if (T.TryParse(text, CultureInfo.InvariantCulture, out value) && !text.Contains(',') && T.IsFinite(value))
            return true;

        return Wrong(field, text, Numeral.Mistake<T>(text, kind));
    }
}
