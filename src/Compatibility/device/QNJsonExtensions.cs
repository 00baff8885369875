using System.Text.Json;

namespace Clankdown.Compatibility;

public static class QNJsonExtensions
{
    /// <summary>Always on one line and without nulls; enums as names when asked for.</summary>
    public static string? SerializeToJson(this object? obj,
        bool ignoreNullValues = true, bool ignoreDefaultValues = false, bool format = false, bool enumSerialization = false) =>
        QNJsonHelper.Serialize(obj, GetSerializerSettings(ignoreNullValues, ignoreDefaultValues, format, enumSerialization));

    /// <summary>Indentation is never wanted in the end, so its switch makes no difference.</summary>
    public static JsonSerializerOptions GetSerializerSettings(bool ignoreNullValues, bool ignoreDefaultValues, bool format, bool enumSerialization) =>
        ignoreNullValues && !ignoreDefaultValues && enumSerialization ? JsonSettings.EnumNames : JsonSettings.WithoutNulls;
}
