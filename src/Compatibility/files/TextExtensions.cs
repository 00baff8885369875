using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Clankdown.Compatibility;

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
