/*
 * Turns text or bytes into ciphertext and back, chiefly for values that the save migration reads.
 * The text methods wrap the byte methods in UTF-8 and Base64. The cipher and Base64 steps run
 * inside Try, which turns a failure into null and a log line, and that null is passed up to the
 * caller. No state is kept between calls.
 */
using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Rules;

/// <summary>
/// AES encryption in CBC mode, as in older saves. After a failure the result is null, and the log says why.
/// Plain texts are UTF-8, encrypted ones Base64.
/// </summary>
public static class CryptoUtil
{
    /// <summary>
    /// The same text, key, iv and padding give the same result each time; OlderStores relies on
    /// that to find a value by its encrypted key.
    /// </summary>
    public static string? EncryptData(string normalText, string key, string iv, PaddingMode paddingMode) =>
        EncryptBytes(Encoding.UTF8.GetBytes(normalText), key, iv, paddingMode) is { } bytes ? Convert.ToBase64String(bytes) : null;

    public static string? DecryptData(string? encryptedData) =>
        string.IsNullOrEmpty(encryptedData) ? null : DecryptData(encryptedData.Trim(), CipherPair.Own.Key, CipherPair.Own.Iv, PaddingMode.PKCS7);

    public static string? DecryptData(string? encryptedData, string key, string iv, PaddingMode paddingMode)
    {
        if (encryptedData == null || Unpack(encryptedData) is not { } bytes || DecryptBytes(bytes, key, iv, paddingMode) is not { } plain)
            return null;

        string text = ContentFolder.TextOf(plain);
        // Decryption does not remove Zeros padding: "abc" comes back as 3 letters and 13 zero
        // characters, which are dropped here.
        return paddingMode == PaddingMode.Zeros ? text.Replace("\0", "") : text;
    }

    public static byte[]? EncryptBytes(byte[] plainData, string key, string iv, PaddingMode paddingMode) =>
        Try("Encryption", () =>
        {
            using Aes aes = Cipher(key);
            return aes.EncryptCbc(plainData, Ascii(iv), paddingMode);
        });

    public static byte[]? DecryptBytes(byte[] encryptedBytes, string key, string iv, PaddingMode paddingMode) =>
        Try("Decryption", () =>
        {
            using Aes aes = Cipher(key);
            return aes.DecryptCbc(encryptedBytes, Ascii(iv), paddingMode);
        });

    /// <summary>
    /// A key length that AES does not accept throws here, so call this within Try. The caller
    /// disposes the result.
    /// </summary>
    static Aes Cipher(string key)
    {
        Aes aes = Aes.Create();
        aes.Key = Ascii(key);
        return aes;
    }

    static byte[]? Unpack(string base64) => Try("Decryption", () => Convert.FromBase64String(base64));

    static byte[]? Try(string what, Func<byte[]> work)
    {
        try
        {
            return work();
        }
        catch (Exception e) when (e is CryptographicException or FormatException or ArgumentException)
        {
            Log.Debug($"Error in {what} {e.Message}");
            return null;
        }
    }

    static byte[] Ascii(string text) => Encoding.ASCII.GetBytes(text);
}
