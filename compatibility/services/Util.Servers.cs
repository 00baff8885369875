using System.Diagnostics.CodeAnalysis;
using System.IO.Compression;
using System.Net.NetworkInformation;
using System.Security.Cryptography;

namespace Clankdown.Compatibility;

// for what servers send
public static partial class Util
{
    /// <summary>The largest result in bytes, against zip bombs.</summary>
    const int MostUnpacked = 64 << 20;

    static readonly Lock OneWorker = new();

    public static bool DeleteFile(string filePath) => File.Exists(filePath) && Util.Try(() => File.Delete(filePath));

    /// <summary>Deletes all files whose path begins like this: "FOLDER/BEGINNING".</summary>
    public static bool DeleteFileRegex(string fileRegex) => Util.Try(() =>
    {
        foreach (string file in Directory.GetFiles(fileRegex[..fileRegex.LastIndexOf('/')]))
            if (file.Replace('\\', '/').Contains(fileRegex))
                File.Delete(file);
    });

    /// <summary>Day, hour, minute and second: "7_9_5_30".</summary>
    public static string GetTimeStampWithDate() => Clock.Wall.GetLocalNow().ToString("d_H_m_s", CultureInfo.InvariantCulture);

    /// <summary>Always true while a server runs on this machine.</summary>
    public static bool IsNetworkAvailable => LocalServices.Address != null || NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Whether a file of this path ships with the game.</summary>
    public static bool IsFileExistInStreamingAssets(string filePath) => AndroidUtil.IsFileExistInAssetFolder(filePath);

    public static byte[]? ReadFileFromStreamingAssets(string filePath) => AndroidUtil.ReadFileBytesFromAndroidAssetFolder(filePath);

    /// <summary>Null if the bytes are no picture.</summary>
    public static Texture? GetTexture(byte[]? bytes) => Texture.Read(bytes);

    public static Texture? LoadTextureFromFile(string? filePath)
    {
        if (Util.IsFileExist(filePath))
            return Util.GetTexture(Util.ReadAllBytes(filePath));

        Debug.Log($"LoadTextureFromFile()->>Image does not exist for path: {filePath}");
        return null;
    }

    public static object? GetObjectFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, object? defaultValue) =>
        jsonData.TryGetValue(key, out object? value) ? value : defaultValue;

    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetStringFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, string? defaultValue) =>
        Util.GetValueFromDictonary(jsonData, key) is { Length: > 0 } text ? text : defaultValue;

    /// <summary>Halves are rounded to the even number; throws for what is no number.</summary>
    public static int GetIntFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, int defaultValue) =>
        jsonData.TryGetValue(key, out object? value) ? Convert.ToInt32(value, CultureInfo.InvariantCulture) : defaultValue;

    public static float GetFloatFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, float defaultValue) =>
        jsonData.TryGetValue(key, out object? value) ? Convert.ToSingle(value, CultureInfo.InvariantCulture) : defaultValue;

    public static bool GetBoolFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, bool defaultValue) =>
        jsonData.GetValueOrDefault(key) is { } value ? value.ConvertTo(defaultValue) : defaultValue;

    public static string? GetValueFromDictonary(IReadOnlyDictionary<string, object?> dict, string key) =>
        dict.GetValueOrDefault(key) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : null;

    public static int ConvertStringToInt(string? value, int defaultValue) => Util.ConvertStringTo(value, defaultValue);

    public static T ConvertStringTo<T>(string? value, T defaultValue) where T : IParsable<T>
    {
        if (string.IsNullOrEmpty(value))
            return defaultValue;
        if (T.TryParse(value, CultureInfo.InvariantCulture, out T? converted))
            return converted;

        Debug.Log($"QN_Util.ConvertStringToInt->>Exception: \"{value}\" is no {typeof(T).Name}");
        return defaultValue;
    }

    /// <summary>The path of a file in a folder, for a name from outside; null if it would lead out of the folder.</summary>
    public static string? PathBelow(string folder, string name)
    {
        if (name.Contains('\0'))
            return null;        // GetFullPath would throw

        string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, name));
        return path.StartsWith(root, StringComparison.Ordinal) && path.Length > root.Length ? path : null;
    }

    public static byte[]? CompressToBytes(string? data)
    {
        if (string.IsNullOrEmpty(data))
            return null;

        using MemoryStream packed = new();
        using (ZLibStream zlib = new(packed, CompressionLevel.SmallestSize))
            zlib.Write(Encoding.UTF8.GetBytes(data));
        return packed.ToArray();
    }

    public static string? CompressToString(string? data) => Util.CompressToBytes(data) is { } bytes ? Convert.ToBase64String(bytes) : null;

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

    public static string? DecompressToString(byte[]? compressedBytes) => Util.Text(Util.DecompressBytes(compressedBytes));

    public static string? DecompressToString(string? compressedBase64String) => Util.DecompressToString(Util.FromBase64(compressedBase64String));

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

    /// <summary>
    /// Writes on the calling worker thread, one worker at a time, because two may write the same file.
    /// Whether that succeeded is logged in the game's next step, and "written" is called there.
    /// </summary>
    public static void WriteFileOnWorker(string filePath, string dataToWrite, Action? written = null)
    {
        Task writing = new(() => SafeFile.Write(filePath, Encoding.UTF8.GetBytes(dataToWrite)));
        lock (OneWorker)
            writing.RunSynchronously();
        App.Post(() =>
        {
            if (Util.Try(writing.GetAwaiter().GetResult, filePath))
                written?.Invoke();
        });
    }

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
