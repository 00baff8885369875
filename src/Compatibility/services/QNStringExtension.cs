namespace Clankdown.Compatibility;

public static class QNStringExtension
{
    public static T? Deserialize<T>(this string? str) => QNJsonHelper.Deserialize<T>(str);

    public static string? CompressToString(this string? data) => Util.CompressToString(data);

    public static string? DecompressToString(this string? compressedBase64String) => Util.DecompressToString(compressedBase64String);
}
