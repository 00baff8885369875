using System.Text.Json;
using System.Text.Json.Serialization;

namespace Clankdown.Game;

/// <summary>Keeps the kind of a stored number: 5 is an int, {"long":5} a long, and so are "float" and "double".</summary>
sealed class TypedValueConverter : JsonConverter<object?>
{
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
        object value = kind switch
        {
            "long" => (object)reader.GetInt64(),      // else all three would become a double
            "float" => reader.GetSingle(),
            "double" => reader.GetDouble(),
            _ => throw new JsonException($"\"{kind}\" is no kind of value"),
        };
        reader.Read();
        return value;
    }

    public override void Write(Utf8JsonWriter writer, object? value, JsonSerializerOptions options)
    {
        switch (value)
        {
            case string text: writer.WriteStringValue(text); break;
            case bool flag: writer.WriteBooleanValue(flag); break;
            case int number: writer.WriteNumberValue(number); break;
            case long number: WriteKind("long", w => w.WriteNumberValue(number)); break;
            case float number: WriteKind("float", w => w.WriteNumberValue(number)); break;
            case double number: WriteKind("double", w => w.WriteNumberValue(number)); break;
            default: throw new NotSupportedException($"A {value?.GetType().Name} cannot be kept");
        }

        void WriteKind(string kind, Action<Utf8JsonWriter> write)
        {
            writer.WriteStartObject();
            writer.WritePropertyName(kind);
            write(writer);
            writer.WriteEndObject();
        }
    }
}
