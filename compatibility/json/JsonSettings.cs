using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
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
