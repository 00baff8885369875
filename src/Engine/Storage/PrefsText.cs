using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Engine;

/// <summary>
/// The save format: a line with a checksum of all others, then a line for each value: its type, its key and the value,
/// with tabs between them. The checksum finds damage; it is no protection against tampering.
/// </summary>
static class PrefsText
{
    const string Title = "Clankdown settings 1 ";

    static readonly int HeadLength = Title.Length + SHA256.HashSizeInBytes * 2 + 1;
    static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static bool IsWhole(byte[] bytes) =>
        bytes.Length >= HeadLength && Utf8.GetString(bytes, 0, HeadLength) == Head(bytes.AsSpan(HeadLength));

    /// <summary>Leaves out lines that cannot be read.</summary>
    public static IEnumerable<(string Key, object Value)> Read(byte[] bytes)
    {
        foreach (string line in Utf8.GetString(bytes).Split('\n').Skip(1))
            if (line.Split('\t') is [var kind, var key, var text] && Parse(kind, text) is { } value)
                yield return (Unescape(key), value);
    }

    /// <param name="file">A buffer for the text; reusing it saves memory.</param>
    public static ReadOnlySpan<byte> Write(IEnumerable<KeyValuePair<string, object>> values, MemoryStream file)
    {
        file.SetLength(HeadLength);
        file.Position = HeadLength;
        using (StreamWriter lines = new(file, Utf8, leaveOpen: true))
            foreach (var (key, value) in values)
            {
                lines.Write(Kind(value));
                lines.Write('\t');
                lines.Write(Escape(key));
                lines.Write('\t');
                lines.Write(Text(value));
                lines.Write('\n');
            }
        Span<byte> bytes = file.GetBuffer().AsSpan(0, (int)file.Length);
        Utf8.GetBytes(Head(bytes[HeadLength..]), bytes);
        return bytes;
    }

    static string Head(ReadOnlySpan<byte> lines) => $"{Title}{Convert.ToHexString(SHA256.HashData(lines))}\n";

    static string Kind(object value) => value switch { int => "int", long => "long", float => "float", _ => "text" };

    static string Text(object value) => value is string text ? Escape(text) : ((IFormattable)value).ToString(null, CultureInfo.InvariantCulture);

    static object? Parse(string kind, string text) => kind switch
    {
        "int" => int.TryParse(text, CultureInfo.InvariantCulture, out int whole) ? whole : null,
        "long" => long.TryParse(text, CultureInfo.InvariantCulture, out long large) ? large : null,
        "float" => float.TryParse(text, CultureInfo.InvariantCulture, out float number) ? number : null,
        _ => Unescape(text),
    };

    static string Escape(string text) => text.Replace("\\", "\\\\").Replace("\t", "\\t").Replace("\n", "\\n").Replace("\r", "\\r");

    static string Unescape(string text)
    {
        if (!text.Contains('\\'))
            return text;

        StringBuilder plain = new(text.Length);
        for (int i = 0; i < text.Length; i++)
        {
            bool isEscaped = text[i] == '\\' && i + 1 < text.Length;
            plain.Append(isEscaped ? Meant(text[++i]) : text[i]);
        }
        return plain.ToString();

        static char Meant(char escaped) => escaped switch
        {
            't' => '\t',
            'n' => '\n',
            'r' => '\r',
            _ => escaped,
        };
    }
}
