using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using System.Xml;

namespace Clankdown.Compatibility;

/// <summary>Older names for files, texts and saved values.</summary>
public static class FileNames
{
    const string ConfigFile = "QNPluginsConfig.txt", StagingMark = "stagingserver";
    const string HttpDate = "ddd, dd MMM yyyy HH':'mm':'ss 'GMT'";

    extension(Util)
    {
        public static bool IsJsonFile(string? filePath) => Util.IsFileExist(filePath) && Util.ValidateJsonData(File.ReadAllText(filePath!));
        public static Plateform GetRuntimePlatform() => Plateform.Android;
        public static string SetPlatform() => "Other-" + System.Runtime.InteropServices.RuntimeInformation.OSDescription;
        /// <summary>Always false: only one maker's telephones are ever refused.</summary>
        public static bool isDeviceUnsupported() => false;
        public static bool isLowEndDevice() => false;
        /// <summary>Writes a file and returns its path; null when it could not be written.</summary>
        public static string? WriteFileInExternal_Android(string fileName, string data) =>
            Util.PathBelow(Util.GetExternalStoragePath(), fileName) is { } path && Util.WriteFile(path, data) ? path : null;
        public static bool IsDirectoryExist(string dirPath) => Directory.Exists(dirPath);
        public static void CreateAllDirectoriesInPath(string dirPath) => Directory.CreateDirectory(dirPath);
        public static bool DeleteLongNameDirectory(string directoryPath) => Util.DeleteFolder(directoryPath);
        public static string? SearchFileAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
            Util.SearchFilesAtPath(path, fileNameToSearch, searchOption)?.FirstOrDefault();
        public static string? SearchDirectoryAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
            Util.SearchDirectoriesAtPath(path, dirNameToSearch, searchOption)?.FirstOrDefault();
        public static void CopyDirectory(DirectoryInfo source, DirectoryInfo destination, bool copySubDirs, string? ignoreExtension = null) =>
            Util.CopyDirectory(source.FullName, destination.FullName, copySubDirs, ignoreExtension);
        public static void ReadFileFromStreamingAssets(string fileName, Action<byte[]?>? callback) =>
            callback?.Invoke(Util.ReadFileFromStreamingAssets("VelmoraPlugins/" + fileName));
        public static void putIntInPref(string key, int value) => QNPlayerPref.SetInt(key, value);
        public static void putFloatInPref(string key, float value) => QNPlayerPref.SetFloat(key, value);
        public static void putStringInPref(string key, string? value) => QNPlayerPref.SetString(key, value);
        public static void DeleteAllPrefebData() => QNPlayerPref.DeleteAll();
        public static void LoadImageFromFilePath(string path, Action<Texture?>? callback) =>
            Util.ReadFile_Asynchronous_Bytes(path, bytes => callback?.Invoke(Util.GetTexture(bytes)), "ReadDataFromFilePath()->>");
        /// <summary>Does nothing: a texture holds nothing outside itself.</summary>
        public static void DestroyTexture(Texture? tex) { }
        public static string? GetDescription(Enum value) => EnumUtils.Description(value);
        public static bool IsEditor() => false;
        /// <summary>Deletes a folder with everything in it, whatever the second word says.</summary>
        public static bool DeleteDirectory(string directoryPath, bool recursive) => Util.DeleteFolder(directoryPath);
        public static string[]? SearchFilesAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
            Directory.Exists(path) && fileNameToSearch != "" ? Directory.GetFiles(path, fileNameToSearch, searchOption) : null;
        public static string[]? SearchDirectoriesAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
            Directory.Exists(path) && dirNameToSearch != "" ? Directory.GetDirectories(path, dirNameToSearch, searchOption) : null;
        public static long ConvertStringToLong(string? value, long defaultValue) => Util.ConvertStringTo(value, defaultValue);
        public static string? GetFileName(string? filePath, bool withExtension) =>
            string.IsNullOrEmpty(filePath) ? null : withExtension ? Path.GetFileName(filePath) : Path.GetFileNameWithoutExtension(filePath);
        /// <summary>Year to ten-thousandths of a second, 18 digits.</summary>
        public static string GetTimestamp() => Clock.Wall.GetLocalNow().ToString("yyyyMMddHHmmssffff", CultureInfo.InvariantCulture);
        public static void StartProcessWatchTimer() => App.State<ProcessWatch>().Start = Clock.Wall.GetTimestamp();

        /// <summary>Reads on a worker; the answer comes in a later step, or at once if there is no file.</summary>
        public static void ReadFile_Asynchronous_Bytes(string? filePath, Action<byte[]?>? callback, string logPrefix)
        {
            if (callback == null)
                Debug.Log($"{logPrefix}callback is null, returning");
            else if (!Util.IsThere(filePath, logPrefix))
                callback(null);
            else
                Task.Run(() =>
                {
                    byte[]? bytes = Util.ReadFile_Bytes(filePath, logPrefix);
                    QNEngineMainThreadHelper.ExecuteActionOnMainThread(() => callback(bytes));
                });
        }

        public static void ReadFile_Asynchronous(string? filePath, Action<string?>? callback, string logPrefix) =>
            Util.ReadFile_Asynchronous_Bytes(filePath, callback == null ? null : bytes => callback(Util.Text(bytes)), logPrefix);

        static bool IsThere(string? filePath, string logPrefix)
        {
            if (Util.IsFileExist(filePath))
                return true;

            Debug.Log($"{logPrefix}filePath: {filePath ?? "Null"}, IsFileExist: {false}, returning");
            return false;
        }

        public static long GetFileSize(string? filePath) => Util.IsFileExist(filePath) ? new FileInfo(filePath!).Length : 0;
        public static long GetLongFromJson(IReadOnlyDictionary<string, object?> jsonData, string key, long defaultValue) =>
            jsonData.TryGetValue(key, out object? value) ? (long)value! : defaultValue;

        /// <summary>32 lower-case digits; null for a file that cannot be read.</summary>
        public static string? GenerateMD5(string filePath)
        {
            string? digest = Util.Try(() => Convert.ToHexStringLower(MD5.HashData(File.ReadAllBytes(filePath))));
            Debug.Log($"Generated MD5: {digest}");
            return digest;
        }

        /// <summary>Stops at a folder that is not empty.</summary>
        public static bool DeleteFolderContent(string dirPath) => Util.Try(() =>
        {
            foreach (string file in Directory.GetFiles(dirPath))
                File.Delete(file);
            foreach (string folder in Directory.GetDirectories(dirPath))
                Directory.Delete(folder);
        });

        public static void DeleteFileRegex(string parentDir, string fileNameToSearch, SearchOption searchOption)
        {
            foreach (string file in Util.SearchFilesAtPath(parentDir, fileNameToSearch, searchOption) ?? [])
                Util.DeleteFile(file);
        }

        public static void DeleteDirectoriesRegex(string parentDir, string dirNameToSearch, SearchOption searchOption)
        {
            foreach (string folder in Util.SearchDirectoriesAtPath(parentDir, dirNameToSearch, searchOption) ?? [])
                Util.DeleteDirectory(folder);
        }

        public static byte[] ReadAllBytesFromStream(Stream inputStream)
        {
            using MemoryStream bytes = new();
            inputStream.CopyTo(bytes);
            return bytes.ToArray();
        }

        /// <summary>Saves a picture as it was sent: readers look at its first bytes, not at the file's name.</summary>
        public static void SaveTextureInLocalStorage(Texture texture, string? filePath)
        {
            if (string.IsNullOrEmpty(filePath))
                Debug.Log("FileName is null");
            else
                SafeFile.Write(filePath, texture.Data);
        }

        public static bool ValidateJsonData(string jsonString)
        {
            try
            {
                JsonDocument.Parse(jsonString).Dispose();
                return true;
            }
            catch (JsonException)
            {
                return false;
            }
        }

        /// <summary>Deletes all files in a folder and below it; the folders stay.</summary>
        public static void DeleteDirectory(string path) => Util.Try(() =>
        {
            foreach (string file in Directory.GetFiles(path, "*", SearchOption.AllDirectories))
                File.Delete(file);
        });

        /// <summary>Only files directly in the folder can be left out.</summary>
        public static void CopyDirectory(string sourceDirName, string destDirName, bool copySubDirs,
            string? ignoreExtension = null, IReadOnlyCollection<string>? forldersToIgnore = null) => Util.Try(() =>
        {
            Directory.CreateDirectory(destDirName);
            foreach (string file in Directory.GetFiles(sourceDirName))
                if (forldersToIgnore?.Any(file.Contains) == true)
                    Debug.Log($"Ignoring and not copying File or folder:{file}");
                else if (string.IsNullOrEmpty(ignoreExtension) || !file.EndsWith(ignoreExtension))
                    Util.Try(() => File.Copy(file, Path.Combine(destDirName, Path.GetFileName(file)), true));

            if (copySubDirs)
                foreach (string folder in Directory.GetDirectories(sourceDirName))
                    Util.CopyDirectory(folder, Path.Combine(destDirName, Path.GetFileName(folder)), copySubDirs: true);
        });

        /// <summary>The member of this name, else 0, member or not.</summary>
        public static T ParseEnum<T>(string? value) where T : struct, Enum
        {
            if (Enum.TryParse(value, out T member))
                return member;

            Debug.Log($"Util->>ParseEnum->>Exception:no such member of {typeof(T).Name}, stringValue:{value}");
            return default;
        }

        public static string[]? ReadLines(string? filePath, string logPrefix) =>
            Util.IsThere(filePath, logPrefix + "ReadLines->>") ? Util.Try(() => File.ReadAllLines(filePath!)) : null;
        public static void StopProcessWatchTimer(string logMsg) =>
            Debug.Log($"{logMsg}, TimeTake (Milis): {(long)Clock.Wall.GetElapsedTime(App.State<ProcessWatch>().Start).TotalMilliseconds}");
        public static string GetExternalStoragePath() => QNEngineManager.GetQNPluginsDataFolderPath();
        /// <summary>Null if there is no such file.</summary>
        public static string? ReadFromExternalStorage_Android(string fileName) =>
            Util.PathBelow(Util.GetExternalStoragePath(), fileName) is { } path && Util.IsFileExist(path) ? Util.ReadFile(path) : null;

        /// <summary>Milliseconds of the date in a web server's reply; 0 if it is none.</summary>
        public static long GetMillisFromServerTime(string? time)
        {
            if (DateTime.TryParseExact(time, HttpDate, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime date))
                return Util.GetMilliSeconds(date);

            Debug.Log($"Exception:\"{time}\" is no date of a web server");
            return 0;
        }
    }

    extension(QNJsonHelper)
    {
        public static bool SerializeToFile(object? obj, string filePath) =>
            QNJsonHelper.Serialize_Bytes(obj) is { } bytes && Util.WriteFile(filePath, bytes);
        public static T? DeserializeFromFile<T>(string filePath) =>
            QNJsonHelper.Try("DeserializeFromFile", () => JsonSerializer.Deserialize<T>(File.ReadAllText(filePath), JsonSettings.Plain));
    }

    extension(CSVReader reader)
    {
        public string[] GetAllData() => reader.values;
        public string GetStringAtIndex(int index) => reader.values[index];
        public string[] GetDataLevel2(string text, char delimiter) => text.Split(delimiter);
        public string[] GetKeys() => [.. reader.Pairs.Select(pair => pair[0])];
        public string[] GetData() => [.. reader.Pairs.Select(pair => pair[1])];
        IEnumerable<string[]> Pairs => reader.values.Chunk(2).Where(pair => pair.Length == 2);
    }

    extension(XMLReaderBase reader)
    {
        /// <summary>The text inside the first node on this path; "NULL" when there is none.</summary>
        public string GetDataForNode(string path) => reader.m_Xml?.SelectSingleNode(path)?.InnerText ?? "NULL";
        public List<XmlNode> GetElementsByTagName(string tag) => [.. reader.m_Xml?.GetElementsByTagName(tag).Cast<XmlNode>() ?? []];
        public List<string> GetAllChildrenNodeNamesList(string path) => [.. reader.Children(path).Select(child => child.Name)];
        public List<string> GetAllChildrenNodeDataList(string path) => [.. reader.Children(path).Select(child => child.InnerText)];
        public List<XmlNode> GetAllChildrenXmlNodes(string path) => [.. reader.m_Xml?.SelectNodes(path)?.Cast<XmlNode>() ?? []];
        IEnumerable<XmlNode> Children(string path) => reader.GetAllChildrenXmlNodes(path).SelectMany(node => node.ChildNodes.Cast<XmlNode>());
    }

    extension(QNPlayerPref)
    {
        public static void Load() => QNPlayerPref.CreateInstance();
        public static void Save() => QNPlayerPref.Opened?.Save();
        public static void PutValue(string key, object? value) => QNPlayerPref.Values.PutValue(key, value);
        public static object? GetValue(string key) => QNPlayerPref.Values.GetValue(key);
    }

    extension(Globals)
    {
        public static string black_color => " [000000]";
        public static bool Contains(string first, string second) => first.Trim().Contains(second.Trim(), StringComparison.OrdinalIgnoreCase);
        public static bool StartsWith(string first, string second) => first.Trim().StartsWith(second.Trim(), StringComparison.OrdinalIgnoreCase);
        public static bool EndsWith(string first, string second) => first.Trim().EndsWith(second.Trim(), StringComparison.OrdinalIgnoreCase);
    }

    extension(CryptoUtil)
    {
        /// <summary>Encrypts a file in place; if that fails, the file stays as it is.</summary>
        public static bool EncryptFile(string filePath) => Change(filePath, CryptoUtil.EncryptData);
        public static bool DecryptFile(string filePath) => Change(filePath, CryptoUtil.DecryptData);
    }

    extension(GameInitializer)
    {
        /// <summary>Logs which services a file names.</summary>
        public static void ReadConfigFile()
        {
            string? config = QNPluginsManager.ReadFromExternalStorage(ConfigFile);
            Log.Debug(string.IsNullOrEmpty(config) ? $">>>> Error : {ConfigFile} file Not Found...........!"
                : config.Contains(StagingMark) ? ">>>> pointing to STAGING server. " : ">>>> pointing to LIVE server. ");
        }
    }

    extension(QNPluginsManager) { public static string? ReadFromExternalStorage(string fileName) => Util.ReadFromExternalStorage_Android(fileName); }

    internal sealed class ProcessWatch
    {
        public long Start;
    }

    static bool Change(string filePath, Func<string?, string?> change) =>
        change(Util.ReadFile(filePath)) is { Length: > 0 } changed && Util.WriteFile(filePath, changed);
}
