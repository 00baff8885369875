using System.Numerics;

namespace Clankdown.Rules;

/// <summary>Helpers for data files.</summary>
public static partial class Utility
{
    /// <summary>The lines of a file in content/data; null if it is missing.</summary>
    public static string[]? GetFileData(string path) => GetFile(path)?.Split('\n');

    /// <summary>The text of a file in content/data; null if it is missing. Its ending does not matter.</summary>
    public static string? GetFile(string path) => Util.ReadFileFromResourceFolder("data/" + path);

    /// <summary>The lines of a text that ships with the game and is never replaced by a download.</summary>
    public static string[]? GetLocalFileData(string path, bool encrypted = false) =>
        AssetBundles.LoadText(path) is { Length: > 0 } text ? (encrypted ? CryptoUtil.DecryptData(text) : text)?.Split('\n') : null;

    public static float ChooseRandomValBetwRange(Vector2 range) => range.X + (range.Y - range.X) * App.Current.Random.Unit();
}
