using System.Text.Encodings.Web;
using System.Text.Json.Serialization.Metadata;

namespace Clankdown.Compatibility;

/// <summary>How records are serialised to JSON. Reading ignores the case of names and allows numbers in quotes, comments and trailing commas.</summary>
static class JsonSettings
{
    /// <summary>Writes everything, null values included.</summary>
    public static readonly JsonSerializerOptions Plain = Make(JsonIgnoreCondition.Never);

    public static readonly JsonSerializerOptions WithoutNulls = Make(JsonIgnoreCondition.WhenWritingNull);

    static JsonSerializerOptions Make(JsonIgnoreCondition ignored)
    {
        JsonSerializerOptions options = new()
        {
            DefaultIgnoreCondition = ignored,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            AllowTrailingCommas = true,
            IncludeFields = true,
            NumberHandling = JsonNumberHandling.AllowReadingFromString,
            PropertyNameCaseInsensitive = true,
            ReadCommentHandling = JsonCommentHandling.Skip,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepDefaults } },
        };
        options.Converters.Add(new PlainValueConverter());
        options.Converters.Add(new AnyTextConverter());
        return options;
    }

    /// <summary>Ignores null for members that cannot be null, so that they keep their defaults.</summary>
    static void KeepDefaults(JsonTypeInfo type)
    {
        foreach (JsonPropertyInfo member in type.Properties)
            if (member is { IsSetNullable: false, PropertyType.IsValueType: false, Set: { } set })
                member.Set = (record, value) =>
                {
                    if (value != null)
                        set(record, value);
                };
    }
}

/// <summary>Reads JSON of any shape as texts, long and double numbers, booleans, lists and dictionaries.</summary>
sealed class PlainValueConverter : JsonConverter<object?>
{
    public override object? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
    {
        JsonTokenType.String => reader.GetString(),
        JsonTokenType.Number => reader.TryGetInt64(out long whole) ? (object)whole : reader.GetDouble(),
        JsonTokenType.True => true,
        JsonTokenType.False => false,
        JsonTokenType.StartArray => JsonSerializer.Deserialize<List<object?>>(ref reader, options),
        JsonTokenType.StartObject => JsonSerializer.Deserialize<Dictionary<string, object?>>(ref reader, options),
        _ => null,
    };

    public override void Write(Utf8JsonWriter writer, object? value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value, value!.GetType(), options);
}

/// <summary>Accepts any value where a text is expected: not everybody writes quotes, and an object is kept as its JSON.</summary>
sealed class AnyTextConverter : JsonConverter<string>
{
    public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
    {
        JsonTokenType.String => reader.GetString(),
        JsonTokenType.Number => Encoding.UTF8.GetString(reader.ValueSpan),
        JsonTokenType.True => bool.TrueString,
        JsonTokenType.False => bool.FalseString,
        JsonTokenType.StartObject => JsonElement.ParseValue(ref reader).GetRawText(),
        _ => throw new JsonException("a text is expected"),
    };

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
}
