using System.ComponentModel;
using System.Reflection;
using System.Xml;

namespace Clankdown.Game;

/// <summary>What files and saved values could be asked as well, and nobody asks.</summary>
public static class FileNames
{
    extension(EnumUtils)
    {
        public static string GetDescription<T>(T enumValue) where T : struct, Enum => EnumUtils.Description(enumValue) ?? "None";

        /// <summary>The first member so described, or the one that is 0.</summary>
        public static T FromDescription<T>(string description) where T : struct, Enum =>
            typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static)
                .Where(field => field.GetCustomAttribute<DescriptionAttribute>()?.Description == description)
                .Select(field => (T)field.GetValue(null)!)
                .FirstOrDefault();
    }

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
        public static bool DeleteLongNameDirectory(string directoryPath) => Util.DeleteDirectory(directoryPath, true);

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
                Util.DeleteDirectory(folder);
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
    }

    extension(XMLReaderBase reader)
    {
        /// <summary>The text inside the first node on this path; "NULL" when there is none.</summary>
        public string GetDataForNode(string path) => reader.m_Xml?.SelectSingleNode(path)?.InnerText ?? "NULL";

        public List<XmlNode> GetElementsByTagName(string tag) => [.. reader.m_Xml?.GetElementsByTagName(tag).Cast<XmlNode>() ?? []];
    }
}
