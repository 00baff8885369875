using System.Security.Cryptography;
using System.Text.Json;

namespace Clankdown.Compatibility;

/// <summary>Older operations on files and saved values.</summary>
public static class FileOperations
{
    extension(CryptoUtil)
    {
        /// <summary>Encrypts a file in place; if that fails, the file stays as it is.</summary>
        public static bool EncryptFile(string filePath) => Change(filePath, CryptoUtil.EncryptData);

        public static bool DecryptFile(string filePath) => Change(filePath, CryptoUtil.DecryptData);
    }

    extension(Util)
    {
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
                FileOperations.DeleteDirectory(folder);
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
    }

    extension(Util)
    {
        public static string[]? ReadLines(string? filePath, string logPrefix) =>
            Util.IsThere(filePath, logPrefix + "ReadLines->>") ? Util.Try(() => File.ReadAllLines(filePath!)) : null;

        public static void StopProcessWatchTimer(string logMsg) =>
            Debug.Log($"{logMsg}, TimeTake (Milis): {(long)Clock.Wall.GetElapsedTime(App.State<ProcessWatch>().Start).TotalMilliseconds}");
    }

    extension(QNJsonHelper)
    {
        public static T? DeserializeFromFile<T>(string filePath) =>
            QNJsonHelper.Try("DeserializeFromFile", () => JsonSerializer.Deserialize<T>(File.ReadAllText(filePath), JsonSettings.Plain));
    }

    internal sealed class ProcessWatch
    {
        public long Start;
    }

    static bool Change(string filePath, Func<string?, string?> change) =>
        change(Util.ReadFile(filePath)) is { Length: > 0 } changed && Util.WriteFile(filePath, changed);
}
