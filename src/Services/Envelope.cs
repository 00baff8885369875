using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>How replies travel: compressed (zlib), enciphered (AES with the pair that the game has too), as bytes or as Base64.</summary>
public sealed class Envelope
{
    const string CipherFile = "config/cipher.json";

    readonly byte[] _key, _vector;

    public Envelope(ContentFolder content)
    {
        using JsonDocument pair = JsonDocument.Parse(content.Read(CipherFile) ?? throw new FileNotFoundException($"content/{CipherFile} is missing."));
        _key = Bytes(pair, "key");
        _vector = Bytes(pair, "iv");
    }

    public byte[] Encipher(byte[] plain)
    {
        using Aes aes = Aes.Create();
        aes.Key = _key;
        return aes.EncryptCbc(plain, _vector);
    }

    /// <summary>As Base64.</summary>
    public string Encipher(string text) => Convert.ToBase64String(Encipher(Encoding.UTF8.GetBytes(text)));

    public static byte[] Compress(byte[] plain)
    {
        using MemoryStream packed = new();
        using (ZLibStream zlib = new(packed, CompressionLevel.Optimal))
            zlib.Write(plain);
        return packed.ToArray();
    }

    public static byte[] Compress(string text) => Compress(Encoding.UTF8.GetBytes(text));

    static byte[] Bytes(JsonDocument pair, string name) => Encoding.ASCII.GetBytes(pair.RootElement.GetProperty(name).GetString()!);
}
