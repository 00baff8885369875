/*
 * Turns times, bits, bytes, lists of integers and names of enumeration members into texts, and
 * some of them back. Encrypt_Aes and Decrypt_Aes are a pair that needs the same key and iv on both
 * sides. Changing a format here affects the reading of records already saved with it.
 */
using System.Collections;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Rules;

/// <content>Conversions between values and texts, used in saved records.</content>
public static partial class Utility
{
    /// <summary>Minutes within the hour and seconds, "05:03".</summary>
    public static string getTimeMinAndSec(float seconds) => $"{getTimeMin(seconds)}:{getTimeSec(seconds)}";
    /// <summary>
    /// The cast drops fractions, and full hours fall away: 3725 seconds are 62 minutes, which gives
    /// "02", with "05" from getTimeSec.
    /// </summary>
    public static string getTimeMin(float seconds) => ((long)seconds / 60 % 60).ToString("#00", CultureInfo.InvariantCulture);
    public static string getTimeSec(float seconds) => ((long)seconds % 60).ToString("#00", CultureInfo.InvariantCulture);

    /// <summary>
    /// The first character is bit 0.
    /// </summary>
    public static string BitArrayToString(BitArray bits) =>
        string.Create(bits.Length, bits, static (text, bits) =>
        {
            for (int i = 0; i < text.Length; i++)
                text[i] = bits[i] ? '1' : '0';
        });

    public static string ByteArrayToString(byte[] bytes) => Convert.ToBase64String(bytes);
    public static string IntArrayToStringCommaSeparated(IEnumerable<int> values) => string.Join(",", values);
    /// <summary>
    /// Splitting an empty text would give one empty piece, on which int.Parse throws, hence the
    /// check. "3, 4" gives 3 and 4, but "3,,4" throws.
    /// </summary>
    public static int[] StringCommaSeparatedToIntArray(string text) =>
        text.Length == 0 ? [] : [.. text.Split(',').Select(part => int.Parse(part.Trim(), CultureInfo.InvariantCulture))];

    /// <summary>AES-CBC padded with zeros: the same text always gives the same cipher text.</summary>
    public static string Encrypt_Aes(string plainText, byte[] key, byte[] iv)
    {
        using Aes aes = Aes.Create();
        // AES accepts keys of 16, 24 or 32 bytes, and CBC needs an iv of 16; other lengths throw.
        aes.Key = key;
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainText), iv, PaddingMode.Zeros));
    }

    public static string Decrypt_Aes(string cipherText, byte[] key, byte[] iv)
    {
        using Aes aes = Aes.Create();
        aes.Key = key;
        // Decryption leaves the zero padding in place, so it is removed here: a text of 5 bytes
        // comes back with 11 zeros. Zero characters within the text itself are lost too.
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(cipherText), iv, PaddingMode.Zeros)).Replace("\0", "");
    }

    /// <summary>Whether the text is a member's name; case and surrounding spaces do not matter, numbers never match.</summary>
    public static bool CanParseEnum<T>(string? text) where T : struct => ParseEnum<T>(text) != null;

    public static T? ParseEnum<T>(string? text) where T : struct
    {
        // The struct constraint also admits types such as int, so this is checked at run time.
        if (!typeof(T).IsEnum)
            throw new ArgumentException("Generic Type 'T' must be an Enum");

        string wanted = text?.Trim() ?? "";
        // Names are compared because Enum.Parse alone would also accept numbers such as "7" and
        // lists separated by commas.
        string? name = Array.Find(Enum.GetNames(typeof(T)), name => name.Equals(wanted, StringComparison.OrdinalIgnoreCase));
        return name == null ? null : (T)Enum.Parse(typeof(T), name);
    }
}
