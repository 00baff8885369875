using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Clankdown.Compatibility;

/// <summary>Objects that older versions have saved: JSON that names the types of its values, with a checksum behind it.</summary>
static class ObjectFile
{
    static readonly int SealLength = Seal.Length + SHA256.HashSizeInBytes * 2;

    /// <summary>The line after the JSON begins with this; its checksum follows.</summary>
    static ReadOnlySpan<byte> Seal => "\nSHA256 "u8;

    /// <summary>Null if there is no file that can be read. A damaged one is renamed, never overwritten.</summary>
    public static T? Read<T>(string path) where T : class
    {
        T? found = null;
        SafeFile.Read(path, bytes =>
        {
            found = Open(bytes) is { } json ? Parse<T>(json) : null;
            return found != null;
        });
        return found;
    }

    public static byte[] Pack<T>(T value)
    {
        byte[] json = JsonSerializer.SerializeToUtf8Bytes(value, TypedValueConverter.Settings);
        return [.. json, .. Seal, .. Checksum(json)];
    }

    /// <summary>The JSON without its checksum; null if that does not match. The oldest files have none.</summary>
    static byte[]? Open(byte[] bytes)
    {
        int end = bytes.Length - SealLength;
        if (end < 0 || !bytes.AsSpan(end).StartsWith(Seal))
            return bytes;

        return bytes.AsSpan(end + Seal.Length).SequenceEqual(Checksum(bytes.AsSpan(0, end))) ? bytes[..end] : null;
    }

    static byte[] Checksum(ReadOnlySpan<byte> json) => Encoding.ASCII.GetBytes(Convert.ToHexString(SHA256.HashData(json)));

    static T? Parse<T>(byte[] json) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, TypedValueConverter.Settings);
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException)
        {
            return null;
        }
    }
}
