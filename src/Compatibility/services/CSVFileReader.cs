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
}
