using System.Text;

namespace Clankdown.Compatibility;

/// <summary>Reads tables with quotes (CSV), and lists of "key = value".</summary>
public static class CSVFileReader
{
    const char Quote = '"';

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
        int start = position, i = position;
        for (; i < text.Length; i++)
        {
            char sign = text[i];
            if (isQuoted && sign == Quote)
            {
                bool isDoubled = At(i + 1) == Quote, isTripled = isDoubled && At(i + 2) == Quote;
                isQuoted = isDoubled && !isTripled;
                i += isTripled ? 2 : isDoubled ? 1 : 0;
            }
            else if (!isQuoted && (sign == '\n' || sign == separator))
            {
                fields.Add(Field(text[start..i]));
                start = i + 1;
                if (sign == '\n')
                {
                    position = start;
                    return [.. fields];
                }
            }
            else if (sign == Quote)
                isQuoted = true;
        }
        if (start < text.Length)
            fields.Add(Field(text[start..]));
        position = text.Length;
        return [.. fields];

        char At(int place) => place < text.Length ? text[place] : '\0';
    }

    /// <summary>Removes quotes only if they are around the whole field.</summary>
    static string Field(string text)
    {
        bool isQuoted = text.Length > 1 && text[0] == Quote && text[^1] == Quote;
        return (isQuoted ? text[1..^1] : text).Replace("\"\"", "\"");
    }

    /// <summary>A file's text, its lines ended alike.</summary>
    public static string ReadCSVfile(string path, Encoding encoding) => File.ReadAllText(path, encoding).Replace("\r\n", "\n").Replace('\r', '\n');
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
        if (line.LastIndexOf("//", StringComparison.Ordinal) is >= 0 and var comment)
            line = line[..comment];
        if (line.Split('=', 2) is not [var name, var text])
        {
            key = value = "";
            return false;
        }

        name = name.Trim();
        key = ValidateFullTerm(name.Length > 2 && name[0] == '[' ? name[(name.IndexOf(']') + 1)..] : name);
        value = DecodeString(text.Trim());
        return true;
    }

    /// <summary>A key has one "/" at most, behind its first part.</summary>
    public static string ValidateFullTerm(string key)
    {
        key = key.Replace('\\', '/');
        int first = key.IndexOf('/');
        return first < 0 ? key : key[..(first + 1)] + key[(first + 1)..].Replace("/", "");
    }
}
