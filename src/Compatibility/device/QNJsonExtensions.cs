using System.Text.Json;
using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

public static class QNJsonExtensions
{
    extension(QNJsonHelper)
    {
        /// <summary>Reads an array of enum numbers and drops invalid ones; each once, unless all are wanted.</summary>
        public static List<T>? DeserializeEnum<T>(string? jsonData, bool isDulicateAllowed = false) where T : struct, Enum =>
            QNJsonHelper.Deserialize<List<T>>(jsonData)?.Where(Enum.IsDefined) is not { } members ? null : [.. isDulicateAllowed ? members : members.Distinct()];

        /// <summary>Writes an object as JSON, members that are null included.</summary>
        public static byte[]? Serialize_Bytes(object? obj) => QNJsonHelper.Try("Serialize_Bytes", () => JsonSerializer.SerializeToUtf8Bytes(obj, JsonSettings.Plain));

        public static T? DeserializeObject_Bytes<T>(byte[]? bytes) =>
            bytes == null ? default : QNJsonHelper.Try("DeserializeObject_Bytes", () => JsonSerializer.Deserialize<T>(Util.Text(bytes), JsonSettings.Plain));
    }

    static readonly JsonSerializerOptions EnumNames = new(JsonSettings.WithoutNulls) { Converters = { new JsonStringEnumConverter() } };

    /// <summary>Always on one line and without nulls; enums as names when asked for.</summary>
    public static string? SerializeToJson(this object? obj,
        bool ignoreNullValues = true, bool ignoreDefaultValues = false, bool format = false, bool enumSerialization = false) =>
        QNJsonHelper.Serialize(obj, GetSerializerSettings(ignoreNullValues, ignoreDefaultValues, format, enumSerialization));

    /// <summary>Indentation is never wanted in the end, so its switch makes no difference.</summary>
    public static JsonSerializerOptions GetSerializerSettings(bool ignoreNullValues, bool ignoreDefaultValues, bool format, bool enumSerialization) =>
        ignoreNullValues && !ignoreDefaultValues && enumSerialization ? EnumNames : JsonSettings.WithoutNulls;
}
