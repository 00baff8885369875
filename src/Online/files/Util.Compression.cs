using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Online;

/// <content>Compressed texts (zlib, as Base64) and hashes.</content>
public static partial class Util
{
    /// <summary>The largest result in bytes, against zip bombs.</summary>
    const int MostUnpacked = 64 << 20;

    public static byte[]? CompressToBytes(string? data)
    {
        if (string.IsNullOrEmpty(data))
            return null;

        using MemoryStream packed = new();
        using (ZLibStream zlib = new(packed, CompressionLevel.SmallestSize))
            zlib.Write(Encoding.UTF8.GetBytes(data));
        return packed.ToArray();
    }

    public static string? CompressToString(string? data) => CompressToBytes(data) is { } bytes ? Convert.ToBase64String(bytes) : null;

    public static byte[]? DecompressBytes(byte[]? compressedBytes)
    {
        if (compressedBytes == null)
            return null;

        try
        {
            using ZLibStream zlib = new(new MemoryStream(compressedBytes), CompressionMode.Decompress);
            return Unpack(zlib);
        }
        catch (InvalidDataException e)
        {
            Debug.LogException(e);
            return null;
        }
    }

    public static string? DecompressToString(byte[]? compressedBytes) => Text(DecompressBytes(compressedBytes));

    public static string? DecompressToString(string? compressedBase64String) => DecompressToString(FromBase64(compressedBase64String));

    /// <summary>Null if the text is empty or no Base64.</summary>
    internal static byte[]? FromBase64(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return null;

        try
        {
            return Convert.FromBase64String(text);
        }
        catch (FormatException e)
        {
            Debug.LogException(e);
            return null;
        }
    }

    /// <summary>32 lower-case digits. Characters outside ASCII count as question marks.</summary>
    public static string? GenerateMD5FromString(string? input) =>
        input == null ? null : Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(input)));

    static byte[] Unpack(ZLibStream zlib)
    {
        using MemoryStream bytes = new();
        byte[] part = new byte[1 << 16];
        for (int read = zlib.Read(part); read > 0; read = zlib.Read(part))
        {
            if (bytes.Length + read > MostUnpacked)
                throw new InvalidDataException($"It unpacks to more than {MostUnpacked >> 20} MB.");
            bytes.Write(part, 0, read);
        }
        return bytes.ToArray();
    }
}
