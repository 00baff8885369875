using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>For a service that distinguishes types of numbers: a whole one is written with a decimal point, "-1.0".</summary>
sealed class PointedNumberConverter : JsonConverter<double>
{
    const string Format = "0.0##############";

    public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDouble();

    public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options) =>
        writer.WriteRawValue(value.ToString(Format, CultureInfo.InvariantCulture));
}
