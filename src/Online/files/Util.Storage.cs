using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Clankdown.Online;

/// <content>Saves objects in files.</content>
public static partial class Util
{
    /// <summary>The line after the JSON begins with this; its checksum follows.</summary>
    static readonly byte[] Seal = "\nSHA256 "u8.ToArray();

    static readonly int SealLength = Seal.Length + SHA256.HashSizeInBytes * 2;

    /// <summary>Writes the object as JSON that names the types of its values, with a checksum behind it.</summary>
    public static bool WriteObjectToStorage<T>(T obj, string fileName) where T : class
    {
        byte[] json = JsonSerializer.SerializeToUtf8Bytes(obj, TypedValueConverter.Settings);
        return Try(() => Replace(fileName, [.. json, .. Seal, .. Checksum(json)]), fileName);
    }

    /// <summary>Null if there is no file that can be read. A damaged one is renamed, never overwritten.</summary>
    public static T? ReadObjectFromStorage<T>(string fileName) where T : class
    {
        T? found = null;
        Try(() => SafeFile.Read(fileName, IsWhole));
        return found;

        bool IsWhole(byte[] bytes)
        {
            byte[]? json = Open(bytes);
            found = json == null ? null : ReadObject<T>(json);
            return found != null;
        }
    }

    /// <summary>The JSON without its checksum; null if that does not match. Files of older versions have none.</summary>
    static byte[]? Open(byte[] bytes)
    {
        int end = bytes.Length - SealLength;
        if (end < 0 || !bytes.AsSpan(end).StartsWith(Seal))
            return bytes;

        return bytes.AsSpan(end + Seal.Length).SequenceEqual(Checksum(bytes.AsSpan(0, end))) ? bytes[..end] : null;
    }

    static byte[] Checksum(ReadOnlySpan<byte> json) => Encoding.ASCII.GetBytes(Convert.ToHexString(SHA256.HashData(json)));

    public static T? ReadObject<T>(byte[] bytes) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(bytes, TypedValueConverter.Settings);
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException)
        {
            return null;
        }
    }

    /// <summary>The folder beside the saves for counters, news, parcels and statistics.</summary>
    public static string DataFolder => App.Current.Host.Folder.Replace(Path.DirectorySeparatorChar, '/') + "/zembratoli";

    /// <summary>A file in it.</summary>
    public static string CombinePersistancePath(string fileName) => $"{DataFolder}/{fileName}";
}
