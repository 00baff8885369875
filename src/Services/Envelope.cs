using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Clankdown.Engine;

namespace Clankdown.Services;

/// <summary>The encoding of replies: compressed with zlib, encrypted with AES and a key that the game shares, as bytes or as Base64.</summary>
public sealed class Envelope
{
    const string CipherFile = "config/cipher.json";
    const int KeyLength = 32, VectorLength = 16;

    readonly byte[] _key, _vector;

    public Envelope(ContentFolder content)
    {
        JsonFile pair = new(content, CipherFile);
        _key = Encoding.ASCII.GetBytes(pair.Text("key", KeyLength));
        _vector = Encoding.ASCII.GetBytes(pair.Text("iv", VectorLength));
    }

    public byte[] Encipher(byte[] plain)
    {
        using Aes aes = Aes.Create();
        aes.Key = _key;
        return aes.EncryptCbc(plain, _vector);
    }

    /// <summary>Encrypts a text, as Base64.</summary>
    public string Encipher(string text) => Convert.ToBase64String(Encipher(Encoding.UTF8.GetBytes(text)));

    public static byte[] Compress(byte[] plain)
    {
        using MemoryStream packed = new();
        using (ZLibStream zlib = new(packed, CompressionLevel.Optimal))
            zlib.Write(plain);
        return packed.ToArray();
    }

    public static byte[] Compress(string text) => Compress(Encoding.UTF8.GetBytes(text));
}
