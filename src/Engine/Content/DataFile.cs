using System.Text;

namespace Clankdown.Engine;

/// <summary>
/// A table of comma-separated values (CSV): the first line names the fields, each other line is a row.
/// Fields in quotes may hold commas, line breaks and doubled quotes. Empty lines and those that begin with # are skipped.
/// </summary>
public sealed class DataFile
{
    readonly Action<ContentError>? _report;
    readonly List<string> _mistakes = [];

    /// <param name="name">How error messages call it: "content/data/robots.csv".</param>
    /// <param name="report">Receives each mistake at once.</param>
    public DataFile(string name, string text, Action<ContentError>? report = null)
    {
        Name = name;
        _report = report;
        List<Row> rows = [];
        foreach (var (line, fields) in Lines(text.Replace("\r", "")))
        {
            if (Fields.Count == 0)
                Fields = fields;
            else if (fields.Count != Fields.Count)
                Report(line, $"{fields.Count} fields in place of {Fields.Count}");
            else
                rows.Add(new(this, line, fields));
        }
        Rows = rows;
    }

    public string Name { get; }

    /// <summary>The names in the first line.</summary>
    public IReadOnlyList<string> Fields { get; } = [];

    /// <summary>The rows, except those with more or fewer fields than the first line.</summary>
    public IReadOnlyList<Row> Rows { get; }

    /// <summary>All mistakes found so far, each as "file:line: field: what and how to write it".</summary>
    public IReadOnlyList<string> Mistakes => _mistakes;

    /// <summary>Once for each column.</summary>
    internal void ReportMissing(string column)
    {
        string mistake = $"the column \"{column}\" is missing";
        if (!_mistakes.Contains($"{Name}:1: {mistake}"))
            Report(1, mistake);
    }

    internal void Report(int line, string mistake)
    {
        ContentError error = new($"{Name}:{line}", mistake);
        _mistakes.Add(error.Message);
        _report?.Invoke(error);
    }

    /// <summary>Skips a row in which a quote is never closed, or is closed in the middle of a field.</summary>
    IEnumerable<(int Line, List<string> Fields)> Lines(string text)
    {
        for (int line = 1, at = 0; at < text.Length;)
        {
            int began = at;
            List<string> fields = [];
            if (text[at] != '#' && !ReadRow(text, ref at, fields))
            {
                string field = fields.Count < Fields.Count ? Fields[fields.Count] + ": " : "";
                Report(line, $"{field}a quote is opened and never closed");
                at = began;
            }
            else if (fields is not ([] or [""]))
                yield return (line, fields);

            int end = text.IndexOf('\n', at);
            at = end < 0 ? text.Length : end + 1;
            line += text.AsSpan(began, at - began).Count('\n');
        }
    }

    static bool ReadRow(string text, ref int at, List<string> fields)
    {
        while (ReadField(text, ref at) is { } field)
        {
            fields.Add(field);
            if (at == text.Length || text[at] != ',')
                return true;
            at++;
        }
        return false;
    }

    /// <summary>Null if a quote is not closed at the field's end.</summary>
    static string? ReadField(string text, ref int at)
    {
        if (at == text.Length || text[at] != '"')
        {
            int began = at, end = text.IndexOfAny([',', '\n'], at);
            at = end < 0 ? text.Length : end;
            return text[began..at];
        }

        StringBuilder field = new();
        for (at++; at < text.Length; at++)
            if (text[at] != '"')
                field.Append(text[at]);
            else if (at + 1 < text.Length && text[at + 1] == '"')
                field.Append(text[at++]);
            else
            {
                at++;
                return at == text.Length || text[at] is ',' or '\n' ? field.ToString() : null;
            }
        return null;
    }
}
