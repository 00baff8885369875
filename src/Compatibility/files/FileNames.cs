using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;
using System.Xml;

namespace Clankdown.Compatibility;

/// <summary>What files and saved values could be asked as well, and nobody asks.</summary>
public static class FileNames
{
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

        /// <summary>32 lower-case digits; null for a file that cannot be read.</summary>
        public static string? GenerateMD5(string filePath)
        {
            string? digest = Util.Try(() => Convert.ToHexStringLower(MD5.HashData(File.ReadAllBytes(filePath))));
            Debug.Log($"Generated MD5: {digest}");
            return digest;
        }

        public static bool IsDirectoryExist(string dirPath) => Directory.Exists(dirPath);
        public static void CreateAllDirectoriesInPath(string dirPath) => Directory.CreateDirectory(dirPath);
        public static bool DeleteLongNameDirectory(string directoryPath) => Util.DeleteFolder(directoryPath);

        /// <summary>Stops at a folder that is not empty.</summary>
        public static bool DeleteFolderContent(string dirPath) => Util.Try(() =>
        {
            foreach (string file in Directory.GetFiles(dirPath))
                File.Delete(file);
            foreach (string folder in Directory.GetDirectories(dirPath))
                Directory.Delete(folder);
        });

        public static string? SearchFileAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
            Util.SearchFilesAtPath(path, fileNameToSearch, searchOption)?.FirstOrDefault();

        public static string? SearchDirectoryAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
            Util.SearchDirectoriesAtPath(path, dirNameToSearch, searchOption)?.FirstOrDefault();

        public static void DeleteFileRegex(string parentDir, string fileNameToSearch, SearchOption searchOption)
        {
            foreach (string file in Util.SearchFilesAtPath(parentDir, fileNameToSearch, searchOption) ?? [])
                Util.DeleteFile(file);
        }

        public static void DeleteDirectoriesRegex(string parentDir, string dirNameToSearch, SearchOption searchOption)
        {
            foreach (string folder in Util.SearchDirectoriesAtPath(parentDir, dirNameToSearch, searchOption) ?? [])
                FileNames.DeleteDirectory(folder);
        }

        public static void CopyDirectory(DirectoryInfo source, DirectoryInfo destination, bool copySubDirs, string? ignoreExtension = null) =>
            Util.CopyDirectory(source.FullName, destination.FullName, copySubDirs, ignoreExtension);

        public static byte[] ReadAllBytesFromStream(Stream inputStream)
        {
            using MemoryStream bytes = new();
            inputStream.CopyTo(bytes);
            return bytes.ToArray();
        }

        public static void ReadFileFromStreamingAssets(string fileName, Action<byte[]?>? callback) =>
            callback?.Invoke(Util.ReadFileFromStreamingAssets("VelmoraPlugins/" + fileName));

        public static void putIntInPref(string key, int value) => QNPlayerPref.SetInt(key, value);
        public static void putFloatInPref(string key, float value) => QNPlayerPref.SetFloat(key, value);
        public static void putStringInPref(string key, string? value) => QNPlayerPref.SetString(key, value);
        public static void DeleteAllPrefebData() => QNPlayerPref.DeleteAll();

        public static void LoadImageFromFilePath(string path, Action<Texture?>? callback) =>
            Util.ReadFile_Asynchronous_Bytes(path, bytes => callback?.Invoke(Util.GetTexture(bytes)), "ReadDataFromFilePath()->>");

        /// <summary>Saves a picture as it was sent: readers look at its first bytes, not at the file's name.</summary>
        public static void SaveTextureInLocalStorage(Texture texture, string? filePath)
        {
            if (string.IsNullOrEmpty(filePath))
                Debug.Log("FileName is null");
            else
                SafeFile.Write(filePath, texture.Data);
        }

        /// <summary>Does nothing: a texture holds nothing outside itself.</summary>
        public static void DestroyTexture(Texture? tex) { }

        public static string? GetDescription(Enum value) => EnumUtils.Description(value);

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

        public static bool IsEditor() => false;

        /// <summary>Deletes a folder with everything in it, whatever the second word says.</summary>
        public static bool DeleteDirectory(string directoryPath, bool recursive) => Util.DeleteFolder(directoryPath);

        /// <summary>Deletes all files in a folder and below it; the folders stay.</summary>
        public static void DeleteDirectory(string path) => Util.Try(() =>
        {
            foreach (string file in Directory.GetFiles(path, "*", SearchOption.AllDirectories))
                File.Delete(file);
        });

        public static string[]? SearchFilesAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
            Directory.Exists(path) && fileNameToSearch != "" ? Directory.GetFiles(path, fileNameToSearch, searchOption) : null;

        public static string[]? SearchDirectoriesAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
            Directory.Exists(path) && dirNameToSearch != "" ? Directory.GetDirectories(path, dirNameToSearch, searchOption) : null;

        /// <summary>What is to be left out counts only for the files directly in the folder.</summary>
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

        public static long ConvertStringToLong(string? value, long defaultValue) => Util.ConvertStringTo(value, defaultValue);

        public static string? GetFileName(string? filePath, bool withExtension) =>
            string.IsNullOrEmpty(filePath) ? null : withExtension ? Path.GetFileName(filePath) : Path.GetFileNameWithoutExtension(filePath);

        /// <summary>Year to ten-thousandths of a second, 18 digits.</summary>
        public static string GetTimestamp() => Clock.Wall.GetLocalNow().ToString("yyyyMMddHHmmssffff", CultureInfo.InvariantCulture);

        /// <summary>The member of this name, else 0, member or not.</summary>
        public static T ParseEnum<T>(string? value) where T : struct, Enum
        {
            if (Enum.TryParse(value, out T member))
                return member;

            Debug.Log($"Util->>ParseEnum->>Exception:no such member of {typeof(T).Name}, stringValue:{value}");
            return default;
        }
    }

    extension(QNJsonHelper)
    {
        public static bool SerializeToFile(object? obj, string filePath) =>
            QNJsonHelper.Serialize_Bytes(obj) is { } bytes && Util.WriteFile(filePath, bytes);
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
    }
}
