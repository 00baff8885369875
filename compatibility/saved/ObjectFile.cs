using System.Security.Cryptography;

namespace Clankdown.Compatibility;

/// <summary>Objects that older versions have saved: JSON that names the types of its values, with a checksum behind it.</summary>
static class ObjectFile
{
    static readonly int SealLength = Seal.Length + SHA256.HashSizeInBytes * 2;

    /// <summary>The line after the JSON begins with this; its checksum follows.</summary>
    static ReadOnlySpan<byte> Seal => "\nSHA256 "u8;

    /// <summary>Null if there is no file that can be read. A damaged one is renamed, never overwritten.</summary>
    public static T? Read<T>(string path) where T : class
    {
        T? found = null;
        SafeFile.Read(path, bytes =>
        {
            found = Open(bytes) is { } json ? Parse<T>(json) : null;
            return found != null;
        });
        return found;
    }

    public static byte[] Pack<T>(T value)
    {
        byte[] json = JsonSerializer.SerializeToUtf8Bytes(value, TypedValueConverter.Settings);
        return [.. json, .. Seal, .. Checksum(json)];
    }

    /// <summary>The JSON without its checksum; null if that does not match. The oldest files have none.</summary>
    static byte[]? Open(byte[] bytes)
    {
        int end = bytes.Length - SealLength;
        if (end < 0 || !bytes.AsSpan(end).StartsWith(Seal))
            return bytes;

        return bytes.AsSpan(end + Seal.Length).SequenceEqual(Checksum(bytes.AsSpan(0, end))) ? bytes[..end] : null;
    }

    static byte[] Checksum(ReadOnlySpan<byte> json) => Encoding.ASCII.GetBytes(Convert.ToHexString(SHA256.HashData(json)));

    static T? Parse<T>(byte[] json) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, TypedValueConverter.Settings);
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException)
        {
            return null;
        }
    }
}

/// <summary>Keeps the type of a stored number: 5 is an int, {"long":"5"} a long, and so are "float" and "double".</summary>
sealed class TypedValueConverter : JsonConverter<object?>
{
    const string Long = "long", Float = "float", Double = "double";

    public static readonly JsonSerializerOptions Settings = new() { IncludeFields = true, Converters = { new TypedValueConverter() } };

    public override object? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.String)
            return reader.GetString();
        if (reader.TokenType is JsonTokenType.True or JsonTokenType.False)
            return reader.GetBoolean();
        if (reader.TokenType == JsonTokenType.Number)
            return reader.GetInt32();

        reader.Read();
        string? kind = reader.GetString();
        reader.Read();
        string text = reader.GetString() ?? "";
        reader.Read();
        return kind switch
        {
            Long => (object)long.Parse(text, CultureInfo.InvariantCulture),     // without the cast, all three would become a double
            Float => float.Parse(text, CultureInfo.InvariantCulture),
            Double => double.Parse(text, CultureInfo.InvariantCulture),
            _ => throw new JsonException($"\"{kind}\" is no kind of value"),
        };
    }

    public override void Write(Utf8JsonWriter writer, object? value, JsonSerializerOptions options)
    {
        switch (value)
        {
            case string text:
                writer.WriteStringValue(text);
                break;
            case bool flag:
                writer.WriteBooleanValue(flag);
                break;
            case int number:
                writer.WriteNumberValue(number);
                break;
            case long or float or double:
                writer.WriteStartObject();
                string kind = value is long ? Long : value is float ? Float : Double;
                writer.WriteString(kind, Convert.ToString(value, CultureInfo.InvariantCulture));
                writer.WriteEndObject();
                break;
            default:
                throw new NotSupportedException($"A {value?.GetType().Name} cannot be kept");
        }
    }
}
