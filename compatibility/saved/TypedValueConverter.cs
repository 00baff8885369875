/*
 * Reads and writes values declared as object, such as those in a Dictionary of string and object,
 * so that each comes back with the type it had. Texts, flags and ints are plain JSON; the other
 * numbers are wrapped in an object whose one property names the type.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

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
        // A bare 2.5 or 3000000000 does not fit an int and fails the whole read.
        if (reader.TokenType == JsonTokenType.Number)
            return reader.GetInt32();

        // Steps from the opening brace to the name, the text and the closing brace. The serializer
        // requires a converter to stop on the last token of its value.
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
                // As text, even NaN and Infinity can be kept, which JSON numbers cannot express.
                writer.WriteString(kind, Convert.ToString(value, CultureInfo.InvariantCulture));
                writer.WriteEndObject();
                break;
            // A null does not get here, as the serializer writes it itself.
            default:
                throw new NotSupportedException($"A {value?.GetType().Name} cannot be kept");
        }
    }
}
