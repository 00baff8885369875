using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older helpers; others are in <see cref="UtilityNames"/>.</summary>
public static class Utility
{
    /// <summary>Whether the text is a member's name; case and surrounding spaces do not matter, numbers never match.</summary>
    public static bool CanParseEnum<T>(string? text) where T : struct => ParseEnum<T>(text) != null;

    public static T? ParseEnum<T>(string? text) where T : struct =>
        typeof(T).IsEnum ? Strings.FindMember<T>(text) : throw new ArgumentException("Generic Type 'T' must be an Enum");

    /// <summary>The lines of a file in content/data; null if it is missing.</summary>
    public static string[]? GetFileData(string path) => GetFile(path)?.Split('\n');

    /// <summary>The text of a file in content/data; null if it is missing. Its ending does not matter.</summary>
    public static string? GetFile(string path) => Util.ReadFileFromResourceFolder("data/" + path);

    /// <summary>The lines of a text that ships with the game and is never replaced by a download.</summary>
    public static string[]? GetLocalFileData(string path, bool encrypted = false)
    {
        string? text = GetFile(path);
        if (string.IsNullOrEmpty(text))
            return null;
        if (encrypted)
            text = CryptoUtil.DecryptData(text);
        return text?.Split('\n');
    }

    public static float ChooseRandomValBetwRange(Vector2 range) => range.X + (range.Y - range.X) * App.Current.Random.Unit();

    public static string getTimeMinAndSec(float seconds) => Strings.MinutesAndSeconds(seconds);
    public static string getTimeMin(float seconds) => getTimeMinAndSec(seconds)[..2];
    public static string getTimeSec(float seconds) => getTimeMinAndSec(seconds)[3..];

    public static string BitArrayToString(BitArray bits) =>
        string.Create(bits.Length, bits, static (text, bits) =>
        {
            for (int i = 0; i < text.Length; i++)
                text[i] = bits[i] ? '1' : '0';
        });

    public static string ByteArrayToString(byte[] bytes) => Convert.ToBase64String(bytes);
    public static string IntArrayToStringCommaSeparated(IEnumerable<int> values) => string.Join(",", values);
    public static int[] StringCommaSeparatedToIntArray(string text) =>
        text.Length == 0 ? [] : [.. text.Split(',').Select(part => int.Parse(part.Trim(), CultureInfo.InvariantCulture))];

    /// <summary>Does nothing: a clip moves only a robot's pelvis.</summary>
    public static void ClearPositionCurveRecursively(Node node, string path, Clip clip) { }
}
