namespace Clankdown.Compatibility;

/// <summary>Reads tables with quotes (CSV), and lists of "key = value".</summary>
public static class CSVFileReader
{
    /// <summary>All rows. A field may hold separators and line ends when it is in quotes, and quotes when they are doubled.</summary>
    public static List<string[]> ReadCSV(string text, char separator)
    {
        List<string[]> rows = [];
        for (int position = 0; position < text.Length;)
            rows.Add(ParseCSVline(text, ref position, separator));
        return rows;
    }

    /// <summary>The row that begins here; moves the position behind it.</summary>
    public static string[] ParseCSVline(string text, ref int position, char separator)
    {
        List<string> fields = [];
        bool isQuoted = false;
        for (int start = position; position <= text.Length; position++)
        {
            char sign = position < text.Length ? text[position] : '\n';
            if (sign == '"')
                isQuoted = !isQuoted;
            if (position < text.Length && (isQuoted || sign != separator && sign != '\n'))
                continue;

            string field = text[start..position];
            if (position < text.Length || field != "")         // an empty last field counts only before a line end
                fields.Add((field is ['"', .., '"'] ? field[1..^1] : field).Replace("\"\"", "\""));
            start = position + 1;
            if (sign == '\n')
                break;
        }
        position++;
        return [.. fields];
    }

    /// <summary>A file's text, its lines ended alike.</summary>
    public static string ReadCSVfile(string path, Encoding encoding) => File.ReadAllText(path, encoding).ReplaceLineEndings("\n");
    public static string EncodeString(string? text) => text?.ReplaceLineEndings("<\\n>") ?? "";
    public static string DecodeString(string? text) => text?.Replace("<\\n>", "\r\n") ?? "";

    /// <summary>Lines of "key = value // comment", "[type]key = value" among them.</summary>
    public static Dictionary<string, string> ReadTextAsset(byte[] text)
    {
        Dictionary<string, string> terms = [];
        foreach (string line in Encoding.UTF8.GetString(text).ReplaceLineEndings("\n").Split('\n'))
            if (TextAsset_ReadLine(line, out string key, out string value) && key != "" && value != "")
                terms[key] = value;
        return terms;
    }

    public static bool TextAsset_ReadLine(string line, out string key, out string value)
    {
        string[] parts = line.Split("//")[0].Split('=', 2, StringSplitOptions.TrimEntries);
        key = ValidateFullTerm(parts[0].StartsWith('[') ? parts[0][(parts[0].IndexOf(']') + 1)..] : parts[0]);
        value = DecodeString(parts.ElementAtOrDefault(1));
        return parts.Length == 2;
    }

    /// <summary>A key has one "/" at most, behind its first part.</summary>
    public static string ValidateFullTerm(string key) => key.Replace('\\', '/').Split('/', 2) is [var first, var rest] ? $"{first}/{rest.Replace("/", "")}" : key;
}
