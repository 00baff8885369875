using System.ComponentModel;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Security.Cryptography;
using System.Xml;

namespace Clankdown.Compatibility;

/// <summary>Older names for files, texts and saved values.</summary>
public static class FileNames
{
    extension(Util)
    {
        public static bool IsEditor() => false;
        public static Plateform GetRuntimePlatform() => Plateform.Android;
        public static string SetPlatform() => "Other-" + System.Runtime.InteropServices.RuntimeInformation.OSDescription;
        public static bool isDeviceUnsupported() => false;
        public static bool isLowEndDevice() => false;

        public static void putIntInPref(string key, int value) => QNPlayerPref.SetInt(key, value);
        public static void putFloatInPref(string key, float value) => QNPlayerPref.SetFloat(key, value);
        public static void putStringInPref(string key, string? value) => QNPlayerPref.SetString(key, value);
        public static void DeleteAllPrefebData() => QNPlayerPref.DeleteAll();

        // on a computer, external storage is the game's own
        public static string GetExternalStoragePath() => QNEngineManager.GetQNPluginsDataFolderPath();
        public static string? ReadFromExternalStorage_Android(string fileName) => Util.PathBelow(Util.GetExternalStoragePath(), fileName) is { } path ? Util.ReadFile(path) : null;
        public static string? WriteFileInExternal_Android(string fileName, string data) =>
            Util.PathBelow(Util.GetExternalStoragePath(), fileName) is { } path && Util.WriteFile(path, data) ? path : null;

        public static string? GetFileName(string? filePath, bool withExtension) => withExtension ? Path.GetFileName(filePath) : Path.GetFileNameWithoutExtension(filePath);
        /// <summary>Writes the object as JSON that names the types of its values, with a checksum behind it.</summary>
        public static bool WriteObjectToStorage<T>(T obj, string fileName) where T : class => Util.WriteFile(fileName, ObjectFile.Pack(obj));

        public static long GetFileSize(string? filePath) => File.Exists(filePath) ? new FileInfo(filePath).Length : 0;
        public static string[]? ReadLines(string? filePath, string logPrefix) => File.Exists(filePath) ? File.ReadAllLines(filePath) : null;
        public static byte[] ReadAllBytesFromStream(Stream inputStream)
        {
            MemoryStream bytes = new();
            inputStream.CopyTo(bytes);
            return bytes.ToArray();
        }

        public static void ReadFileFromStreamingAssets(string fileName, Action<byte[]?>? callback) => callback?.Invoke(Util.ReadFileFromStreamingAssets("VelmoraPlugins/" + fileName));

        /// <summary>32 lower-case digits.</summary>
        public static string? GenerateMD5(string filePath) => File.Exists(filePath) ? Convert.ToHexStringLower(MD5.HashData(File.ReadAllBytes(filePath))) : null;

        /// <summary>What a file holds is told in a later step; that there is none, at once.</summary>
        public static void ReadFile_Asynchronous_Bytes(string? filePath, Action<byte[]?>? callback, string logPrefix)
        {
            if (Util.IsFileExist(filePath))
                App.Post(() => callback?.Invoke(Util.ReadFile_Bytes(filePath, logPrefix)));
            else
                callback?.Invoke(null);
        }

        public static void ReadFile_Asynchronous(string? filePath, Action<string?>? callback, string logPrefix) =>
            Util.ReadFile_Asynchronous_Bytes(filePath, bytes => callback?.Invoke(Util.Text(bytes)), logPrefix);

        public static bool IsDirectoryExist(string dirPath) => Directory.Exists(dirPath);
        public static void CreateAllDirectoriesInPath(string dirPath) => Directory.CreateDirectory(dirPath);
        public static bool DeleteLongNameDirectory(string directoryPath) => Util.DeleteFolder(directoryPath);

        /// <summary>Deletes a folder with everything in it, whatever the second word says.</summary>
        public static bool DeleteDirectory(string directoryPath, bool recursive) => Util.DeleteFolder(directoryPath);

        /// <summary>Deletes all files in a folder and below it; the folders stay.</summary>
        public static void DeleteDirectory(string path) => Util.DeleteFileRegex(path, "*", SearchOption.AllDirectories);

        /// <summary>Stops at a folder that is not empty.</summary>
        public static bool DeleteFolderContent(string dirPath) => Util.Try(() =>
        {
            Util.DeleteFileRegex(dirPath, "*", SearchOption.TopDirectoryOnly);
            Array.ForEach(Directory.GetDirectories(dirPath), Directory.Delete);
        });

        public static string[]? SearchFilesAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
            Directory.Exists(path) && fileNameToSearch != "" ? Directory.GetFiles(path, fileNameToSearch, searchOption) : null;
        public static string[]? SearchDirectoriesAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
            Directory.Exists(path) && dirNameToSearch != "" ? Directory.GetDirectories(path, dirNameToSearch, searchOption) : null;
        public static string? SearchFileAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
            Util.SearchFilesAtPath(path, fileNameToSearch, searchOption)?.FirstOrDefault();
        public static string? SearchDirectoryAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
            Util.SearchDirectoriesAtPath(path, dirNameToSearch, searchOption)?.FirstOrDefault();
        public static void DeleteFileRegex(string parentDir, string fileNameToSearch, SearchOption searchOption) =>
            Array.ForEach(Util.SearchFilesAtPath(parentDir, fileNameToSearch, searchOption) ?? [], file => Util.DeleteFile(file));
        public static void DeleteDirectoriesRegex(string parentDir, string dirNameToSearch, SearchOption searchOption) =>
            Array.ForEach(Util.SearchDirectoriesAtPath(parentDir, dirNameToSearch, searchOption) ?? [], folder => Util.DeleteDirectory(folder));

        public static void CopyDirectory(DirectoryInfo source, DirectoryInfo destination, bool copySubDirs, string? ignoreExtension = null) =>
            Util.CopyDirectory(source.FullName, destination.FullName, copySubDirs, ignoreExtension);

        /// <summary>Only files directly in the folder can be left out.</summary>
        public static void CopyDirectory(string sourceDirName, string destDirName, bool copySubDirs, string? ignoreExtension = null, IReadOnlyCollection<string>? forldersToIgnore = null)
        {
            Directory.CreateDirectory(destDirName);
            foreach (string file in Directory.GetFiles(sourceDirName))
                if (forldersToIgnore?.Any(file.Contains) != true && (string.IsNullOrEmpty(ignoreExtension) || !file.EndsWith(ignoreExtension)))
                    File.Copy(file, Path.Combine(destDirName, Path.GetFileName(file)), overwrite: true);
            foreach (string folder in copySubDirs ? Directory.GetDirectories(sourceDirName) : [])
                Util.CopyDirectory(folder, Path.Combine(destDirName, Path.GetFileName(folder)), copySubDirs: true);
        }

        public static void LoadImageFromFilePath(string path, Action<Texture?>? callback) =>
            Util.ReadFile_Asynchronous_Bytes(path, bytes => callback?.Invoke(Util.GetTexture(bytes)), "");
        public static void SaveTextureInLocalStorage(Texture texture, string? filePath) => Util.WriteFile(filePath ?? "", texture.Data);
        public static void DestroyTexture(Texture? tex) { }

        public static bool IsJsonFile(string? filePath) => File.Exists(filePath) && Util.ValidateJsonData(File.ReadAllText(filePath));
        public static bool ValidateJsonData(string jsonString) => Util.Try(() => JsonDocument.Parse(jsonString).Dispose());
        public static long GetLongFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, long defaultValue) =>
            jsonData.GetValueOrDefault(key) is long value ? value : defaultValue;
        public static long ConvertStringToLong(string? value, long defaultValue) => Util.ConvertStringTo(value, defaultValue);
        public static string? GetDescription(Enum value) => value.GetType().GetField($"{value}")?.GetCustomAttribute<DescriptionAttribute>()?.Description;
        public static T ParseEnum<T>(string? value) where T : struct, Enum => Enum.TryParse(value, out T member) ? member : default;

        /// <summary>Year to ten-thousandths of a second, 18 digits.</summary>
        public static string GetTimestamp() => Clock.Wall.GetLocalNow().ToString("yyyyMMddHHmmssffff", CultureInfo.InvariantCulture);

        /// <summary>Milliseconds of the date in a web server's reply; 0 if it is none.</summary>
        public static long GetMillisFromServerTime(string? time) =>
            DateTime.TryParseExact(time, "r", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime date) ? Util.GetMilliSeconds(date) : 0;

        public static void StartProcessWatchTimer() => ProcessWatchStart = Clock.Wall.GetTimestamp();
        public static void StopProcessWatchTimer(string logMsg) => Debug.Log($"{logMsg}, TimeTake (Milis): {Clock.Wall.GetElapsedTime(ProcessWatchStart).TotalMilliseconds:0}");
    }

    static ref long ProcessWatchStart => ref Attached.Value<long>();

    extension(CryptoUtil)
    {
        // with the pair of saved data

        /// <summary>Encrypts a trimmed text. An empty text stays empty.</summary>
        public static string? EncryptData(string? data) =>
            string.IsNullOrEmpty(data) ? "" : CryptoUtil.EncryptData(data.Trim(), CipherPair.Own.Key, CipherPair.Own.Iv, PaddingMode.PKCS7);

        public static byte[]? EncryptBytes(byte[]? plainData) =>
            plainData == null ? null : CryptoUtil.EncryptBytes(plainData, CipherPair.Own.Key, CipherPair.Own.Iv, PaddingMode.PKCS7);

        public static byte[]? DecryptBytes(byte[]? encryptedBytes) =>
            encryptedBytes == null ? null : CryptoUtil.DecryptBytes(encryptedBytes, CipherPair.Own.Key, CipherPair.Own.Iv, PaddingMode.PKCS7);

        /// <summary>Decrypts a file that was encrypted with the pair of saved data.</summary>
        public static string? DecryptDataFromFile(string? filePath, string logPrefix)
        {
            if (string.IsNullOrEmpty(filePath))
            {
                Log.Debug($"{logPrefix}filePath is empty");
                return null;
            }

            string? data = Util.ReadFile(filePath);
            if (string.IsNullOrEmpty(data))
            {
                Log.Debug($"{logPrefix}unable to read file from path: {filePath}");
                return null;
            }

            string? text = CryptoUtil.DecryptData(data);
            if (string.IsNullOrEmpty(text))
                Log.Debug($"{logPrefix}unable to decrypt data from filePath: {filePath}");
            return text;
        }

        // in place; if that fails, the file stays as it is
        public static bool EncryptFile(string filePath) => CryptoUtil.EncryptData(Util.ReadFile(filePath)) is { Length: > 0 } text && Util.WriteFile(filePath, text);
        public static bool DecryptFile(string filePath) => CryptoUtil.DecryptData(Util.ReadFile(filePath)) is { Length: > 0 } text && Util.WriteFile(filePath, text);
    }

    extension(QNJsonHelper)
    {
        public static bool SerializeToFile(object? obj, string filePath) => Util.WriteFile(filePath, QNJsonHelper.Serialize_Bytes(obj));
        public static T? DeserializeFromFile<T>(string filePath) => QNJsonHelper.Deserialize<T>(Util.ReadFile(filePath));
        public static byte[]? Serialize_Bytes(object? obj) => JsonSerializer.SerializeToUtf8Bytes(obj, JsonSettings.Plain);
        public static T? DeserializeObject_Bytes<T>(byte[]? bytes) => QNJsonHelper.Deserialize<T>(Util.Text(bytes));

        /// <summary>Reads an array of enum numbers and drops invalid ones; each once, unless all are wanted.</summary>
        public static List<T>? DeserializeEnum<T>(string? jsonData, bool isDulicateAllowed = false) where T : struct, Enum =>
            QNJsonHelper.Deserialize<List<T>>(jsonData)?.Where(Enum.IsDefined) is { } members ? [.. isDulicateAllowed ? members : members.Distinct()] : null;
    }

    extension(XMLReaderBase reader)
    {
        /// <summary>The text inside the first node on this path; "NULL" when there is none.</summary>
        public string GetDataForNode(string path) => reader.m_Xml?.SelectSingleNode(path)?.InnerText ?? "NULL";
        public List<XmlNode> GetElementsByTagName(string tag) => [.. reader.m_Xml?.GetElementsByTagName(tag).Cast<XmlNode>() ?? []];
        public List<XmlNode> GetAllChildrenXmlNodes(string path) => [.. reader.m_Xml?.SelectNodes(path)?.Cast<XmlNode>() ?? []];
        public List<string> GetAllChildrenNodeNamesList(string path) => reader.GetAllChildrenXmlNodes(path + "/*").ConvertAll(child => child.Name);
        public List<string> GetAllChildrenNodeDataList(string path) => reader.GetAllChildrenXmlNodes(path + "/*").ConvertAll(child => child.InnerText);
    }

    extension(GameInitializer)
    {
        public static void ReadConfigFile() =>
            Log.Debug($">>>> pointing to {(QNPluginsManager.ReadFromExternalStorage("QNPluginsConfig.txt")?.Contains("stagingserver") == true ? "STAGING" : "LIVE")} server. ");
    }
}

/// <summary>Older extensions of texts, lists and objects.</summary>
public static class TextExtensions
{
    public static bool IsNullOrEmpty(this string? value) => string.IsNullOrEmpty(value);
    public static bool IsNotNullOrEmpty(this string? str) => !string.IsNullOrEmpty(str);
    public static bool IsNotNullOrEmpty<T>(this ICollection<T>? obj) => obj is { Count: > 0 };
    public static T? DeserializeToJson<T>(this string? str) => QNJsonHelper.Deserialize<T>(str);
    public static long GetFileSize(this string filePath) => Util.GetFileSize(filePath);
    public static string? GetFileNameWithoutExtension(this string filePath) => File.Exists(filePath) ? Path.GetFileNameWithoutExtension(filePath) : null;
    public static string ToBase64String(this string? value) => Convert.ToBase64String(System.Text.Encoding.UTF8.GetBytes(value ?? ""));
}

public static class QNJsonExtensions
{
    static readonly JsonSerializerOptions EnumNames = new(JsonSettings.WithoutNulls) { Converters = { new JsonStringEnumConverter() } };

    /// <summary>Always on one line and without nulls; enums as names when asked for.</summary>
    public static string? SerializeToJson(this object? obj, bool ignoreNullValues = true, bool ignoreDefaultValues = false, bool format = false, bool enumSerialization = false) =>
        QNJsonHelper.Serialize(obj, GetSerializerSettings(ignoreNullValues, ignoreDefaultValues, format, enumSerialization));
    public static JsonSerializerOptions GetSerializerSettings(bool ignoreNullValues, bool ignoreDefaultValues, bool format, bool enumSerialization) =>
        ignoreNullValues && !ignoreDefaultValues && enumSerialization ? EnumNames : JsonSettings.WithoutNulls;
}

/// <summary>Enum members by the text of their <see cref="DescriptionAttribute"/>.</summary>
public static class EnumUtils
{
    public static string GetDescription<T>(T enumValue) where T : struct, Enum => Util.GetDescription(enumValue) ?? "None";
    public static T FromDescription<T>(string description) where T : struct, Enum => Enum.GetValues<T>().FirstOrDefault(value => Util.GetDescription(value) == description);
}

public static class QNGeneralExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this ICollection<T>? obj) => obj is not { Count: > 0 };

    /// <summary>The converted value, or the default if it cannot be converted.</summary>
    public static T? ConvertTo<T>(this object? value, T? defaultValue = default, CultureInfo? cultureInfo = null)
    {
        try
        {
            return (T?)Convert.ChangeType(value, typeof(T), cultureInfo ?? CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is InvalidCastException or FormatException or OverflowException)
        {
            Debug.Log($"SetCustomUserProperty->Exception:{e.Message}, Stacktrace:{e.StackTrace}");
            return defaultValue;
        }
    }
}

public static class QNStringExtension
{
    public static T? Deserialize<T>(this string? str) => QNJsonHelper.Deserialize<T>(str);

    public static string? CompressToString(this string? data) => Util.CompressToString(data);

    public static string? DecompressToString(this string? compressedBase64String) => Util.DecompressToString(compressedBase64String);
}
