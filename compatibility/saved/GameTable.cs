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
