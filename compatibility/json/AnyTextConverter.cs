using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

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
