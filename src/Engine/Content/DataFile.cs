using System.Text;

namespace Clankdown.Engine;

/// <summary>
/// A table of comma-separated values: names of the fields first, then a row a line.
/// Fields in quotes may hold commas, line breaks and doubled quotes; empty lines and those that begin with # count for nothing.
/// </summary>
public sealed class DataFile
{
    readonly Action<string>? _report;
    readonly List<string> _mistakes = [];

    /// <param name="name">What mistakes call it: "content/data/robots.csv".</param>
    /// <param name="report">Hears of each mistake at once.</param>
    public DataFile(string name, string text, Action<string>? report = null)
    {
        Name = name;
        _report = report;
        List<Row> rows = [];
        foreach (var (line, fields) in Lines(text))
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

    /// <summary>The rows that have as many fields as the first line.</summary>
    public IReadOnlyList<Row> Rows { get; }

    /// <summary>What was found wrong so far, each as "file:line: field: what and how to write it".</summary>
    public IReadOnlyList<string> Mistakes => _mistakes;

    internal void Report(int line, string mistake)
    {
        _mistakes.Add($"{Name}:{line}: {mistake}");
        _report?.Invoke(_mistakes[^1]);
    }

    /// <summary>A quote that is not closed, or stands in the middle of a field, costs its own row and no others.</summary>
    IEnumerable<(int Line, List<string> Fields)> Lines(string text)
    {
        int line = 1, began = 1, start = 0;
        bool quoted = false;
        StringBuilder field = new();
        List<string> fields = [];
        for (int i = 0; i <= text.Length; i++)
        {
            char c = i < text.Length ? text[i] : '\n';
            bool blank = field.Length == 0 && fields.Count == 0 && !quoted;
            if (quoted && (i == text.Length || c == '"' && i + 1 < text.Length && text[i + 1] is not (',' or '"' or '\r' or '\n')))
            {
                Report(began, $"{(fields.Count < Fields.Count ? Fields[fields.Count] + ": " : "")}a quote is opened and never closed");
                (quoted, fields, line) = (false, [], began);
                field.Clear();
                i = text.IndexOf('\n', start) is >= 0 and var next ? next : text.Length;
                c = '\n';
            }
            else if (quoted && c == '"' && i + 1 < text.Length && text[i + 1] == '"')
                field.Append(text[i++]);
            else if (c == '"' && (quoted || field.Length == 0))
                quoted = !quoted;
            else if (quoted)
                field.Append(c);
            else if (blank && c == '#')
                i = text.IndexOf('\n', i) is >= 0 and var end ? end - 1 : text.Length - 1;
            else if (c == ',')
                Next();
            else if (c == '\n' && !blank)
            {
                Next();
                yield return (began, fields);
                fields = [];
            }
            else if (c is not ('\n' or '\r'))
                field.Append(c);

            if (c == '\n')
                line++;
            if (c == '\n' && !quoted)
                (began, start) = (line, i + 1);
        }

        void Next()
        {
            fields.Add(field.ToString());
            field.Clear();
        }
    }
}
