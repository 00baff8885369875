using System.ComponentModel;
using System.Globalization;
using System.Xml;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for files and saved values.</summary>
[EditorBrowsable(Never)]
public static class FileNames
{
    extension(Util)
    {
        [EditorBrowsable(Never)] public static bool IsJsonFile(string? filePath) => Util.IsFileExist(filePath) && Util.ValidateJsonData(File.ReadAllText(filePath!));
        [EditorBrowsable(Never)] public static Plateform GetRuntimePlatform() => Plateform.Android;
        [EditorBrowsable(Never)] public static string SetPlatform() => "Other-" + System.Runtime.InteropServices.RuntimeInformation.OSDescription;

        /// <summary>Always false: only one maker's telephones are ever refused.</summary>
        [EditorBrowsable(Never)] public static bool isDeviceUnsupported() => false;

        [EditorBrowsable(Never)] public static bool isLowEndDevice() => false;

        /// <summary>Writes a file and returns its path; null when it could not be written.</summary>
        [EditorBrowsable(Never)]
        public static string? WriteFileInExternal_Android(string fileName, string data) =>
            Util.PathBelow(Util.GetExternalStoragePath(), fileName) is { } path && Util.WriteFile(path, data) ? path : null;

        [EditorBrowsable(Never)] public static bool IsDirectoryExist(string dirPath) => Directory.Exists(dirPath);
        [EditorBrowsable(Never)] public static void CreateAllDirectoriesInPath(string dirPath) => Directory.CreateDirectory(dirPath);
        [EditorBrowsable(Never)] public static bool DeleteLongNameDirectory(string directoryPath) => Util.DeleteFolder(directoryPath);

        [EditorBrowsable(Never)]
        public static string? SearchFileAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
            Util.SearchFilesAtPath(path, fileNameToSearch, searchOption)?.FirstOrDefault();

        [EditorBrowsable(Never)]
        public static string? SearchDirectoryAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
            Util.SearchDirectoriesAtPath(path, dirNameToSearch, searchOption)?.FirstOrDefault();

        [EditorBrowsable(Never)]
        public static void CopyDirectory(DirectoryInfo source, DirectoryInfo destination, bool copySubDirs, string? ignoreExtension = null) =>
            Util.CopyDirectory(source.FullName, destination.FullName, copySubDirs, ignoreExtension);

        [EditorBrowsable(Never)]
        public static void ReadFileFromStreamingAssets(string fileName, Action<byte[]?>? callback) =>
            callback?.Invoke(Util.ReadFileFromStreamingAssets("VelmoraPlugins/" + fileName));

        [EditorBrowsable(Never)] public static void putIntInPref(string key, int value) => QNPlayerPref.SetInt(key, value);
        [EditorBrowsable(Never)] public static void putFloatInPref(string key, float value) => QNPlayerPref.SetFloat(key, value);
        [EditorBrowsable(Never)] public static void putStringInPref(string key, string? value) => QNPlayerPref.SetString(key, value);
        [EditorBrowsable(Never)] public static void DeleteAllPrefebData() => QNPlayerPref.DeleteAll();

        [EditorBrowsable(Never)]
        public static void LoadImageFromFilePath(string path, Action<Texture?>? callback) =>
            Util.ReadFile_Asynchronous_Bytes(path, bytes => callback?.Invoke(Util.GetTexture(bytes)), "ReadDataFromFilePath()->>");

        /// <summary>Does nothing: a texture holds nothing outside itself.</summary>
        [EditorBrowsable(Never)] public static void DestroyTexture(Texture? tex) { }

        [EditorBrowsable(Never)] public static string? GetDescription(Enum value) => EnumUtils.Description(value);

        [EditorBrowsable(Never)] public static bool IsEditor() => false;

        /// <summary>Deletes a folder with everything in it, whatever the second word says.</summary>
        [EditorBrowsable(Never)] public static bool DeleteDirectory(string directoryPath, bool recursive) => Util.DeleteFolder(directoryPath);

        [EditorBrowsable(Never)]
        public static string[]? SearchFilesAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
            Directory.Exists(path) && fileNameToSearch != "" ? Directory.GetFiles(path, fileNameToSearch, searchOption) : null;

        [EditorBrowsable(Never)]
        public static string[]? SearchDirectoriesAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
            Directory.Exists(path) && dirNameToSearch != "" ? Directory.GetDirectories(path, dirNameToSearch, searchOption) : null;

        [EditorBrowsable(Never)] public static long ConvertStringToLong(string? value, long defaultValue) => Util.ConvertStringTo(value, defaultValue);

        [EditorBrowsable(Never)]
        public static string? GetFileName(string? filePath, bool withExtension) =>
            string.IsNullOrEmpty(filePath) ? null : withExtension ? Path.GetFileName(filePath) : Path.GetFileNameWithoutExtension(filePath);

        /// <summary>Year to ten-thousandths of a second, 18 digits.</summary>
        [EditorBrowsable(Never)] public static string GetTimestamp() => Clock.Wall.GetLocalNow().ToString("yyyyMMddHHmmssffff", CultureInfo.InvariantCulture);
    }

    extension(QNJsonHelper)
    {
        [EditorBrowsable(Never)]
        public static bool SerializeToFile(object? obj, string filePath) =>
            QNJsonHelper.Serialize_Bytes(obj) is { } bytes && Util.WriteFile(filePath, bytes);
    }

    extension(CSVReader reader)
    {
        [EditorBrowsable(Never)] public string[] GetAllData() => reader.values;
        [EditorBrowsable(Never)] public string GetStringAtIndex(int index) => reader.values[index];
        [EditorBrowsable(Never)] public string[] GetDataLevel2(string text, char delimiter) => text.Split(delimiter);

        [EditorBrowsable(Never)] public string[] GetKeys() => [.. reader.Pairs.Select(pair => pair[0])];
        [EditorBrowsable(Never)] public string[] GetData() => [.. reader.Pairs.Select(pair => pair[1])];
        IEnumerable<string[]> Pairs => reader.values.Chunk(2).Where(pair => pair.Length == 2);
    }

    extension(XMLReaderBase reader)
    {
        /// <summary>The text inside the first node on this path; "NULL" when there is none.</summary>
        [EditorBrowsable(Never)] public string GetDataForNode(string path) => reader.m_Xml?.SelectSingleNode(path)?.InnerText ?? "NULL";

        [EditorBrowsable(Never)] public List<XmlNode> GetElementsByTagName(string tag) => [.. reader.m_Xml?.GetElementsByTagName(tag).Cast<XmlNode>() ?? []];

        [EditorBrowsable(Never)] public List<string> GetAllChildrenNodeNamesList(string path) => [.. reader.Children(path).Select(child => child.Name)];
        [EditorBrowsable(Never)] public List<string> GetAllChildrenNodeDataList(string path) => [.. reader.Children(path).Select(child => child.InnerText)];
        [EditorBrowsable(Never)] public List<XmlNode> GetAllChildrenXmlNodes(string path) => [.. reader.m_Xml?.SelectNodes(path)?.Cast<XmlNode>() ?? []];
        IEnumerable<XmlNode> Children(string path) => reader.GetAllChildrenXmlNodes(path).SelectMany(node => node.ChildNodes.Cast<XmlNode>());
    }

    extension(QNPlayerPref)
    {
        [EditorBrowsable(Never)] public static void Load() => QNPlayerPref.CreateInstance();
    }

    extension(QNPlayerPref)
    {
        [EditorBrowsable(Never)] public static void Save() => QNPlayerPref.Opened?.Save();
        [EditorBrowsable(Never)] public static void PutValue(string key, object? value) => QNPlayerPref.Values.PutValue(key, value);
        [EditorBrowsable(Never)] public static object? GetValue(string key) => QNPlayerPref.Values.GetValue(key);
    }

    extension(Util)
    {
        [EditorBrowsable(Never)] public static void StartProcessWatchTimer() => App.State<FileOperations.ProcessWatch>().Start = Clock.Wall.GetTimestamp();
    }

    extension(Globals)
    {
        [EditorBrowsable(Never)] public static string black_color => " [000000]";
        [EditorBrowsable(Never)] public static bool Contains(string first, string second) => Globals.Plain(first).Contains(Globals.Plain(second), StringComparison.Ordinal);
        [EditorBrowsable(Never)] public static bool StartsWith(string first, string second) => Globals.Plain(first).StartsWith(Globals.Plain(second), StringComparison.Ordinal);
        [EditorBrowsable(Never)] public static bool EndsWith(string first, string second) => Globals.Plain(first).EndsWith(Globals.Plain(second), StringComparison.Ordinal);
    }
}
