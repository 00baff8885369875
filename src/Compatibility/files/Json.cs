using System.ComponentModel;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Text;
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

/// <summary>Older extensions of texts and lists.</summary>
public static class TextExtensions
{
    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? value) => string.IsNullOrEmpty(value);

    public static bool IsNotNullOrEmpty([NotNullWhen(true)] this string? str) => !string.IsNullOrEmpty(str);

    public static bool IsNotNullOrEmpty<T>([NotNullWhen(true)] this ICollection<T>? obj) => obj is { Count: > 0 };

    public static T? DeserializeToJson<T>(this string? str) => QNJsonHelper.Deserialize<T>(str);

    /// <summary>0 if there is no such file.</summary>
    public static long GetFileSize(this string filePath) => File.Exists(filePath) ? new FileInfo(filePath).Length : 0;

    /// <summary>Null if there is no such file.</summary>
    public static string? GetFileNameWithoutExtension(this string filePath) => File.Exists(filePath) ? Path.GetFileNameWithoutExtension(filePath) : null;

    public static string ToBase64String(this string? value) => Convert.ToBase64String(Encoding.UTF8.GetBytes(value ?? ""));
}

/// <summary>Enum members by the text of their <see cref="DescriptionAttribute"/>.</summary>
public static class EnumUtils
{
    public static string GetDescription<T>(T enumValue) where T : struct, Enum => Description(enumValue) ?? "None";

    /// <summary>The first member so described, or the one that is 0.</summary>
    public static T FromDescription<T>(string description) where T : struct, Enum =>
        typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(field => field.GetCustomAttribute<DescriptionAttribute>()?.Description == description)
            .Select(field => (T)field.GetValue(null)!)
            .FirstOrDefault();

    internal static string? Description(Enum value) =>
        value.GetType().GetField(value.ToString())?.GetCustomAttribute<DescriptionAttribute>()?.Description;
}
