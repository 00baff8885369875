namespace Clankdown.Game;

/// <content>Folders.</content>
public static partial class Util
{
    public static bool IsDirectoryExist(string dirPath) => Directory.Exists(dirPath);

    /// <summary>The folder that is to hold a file.</summary>
    public static void CreateDirectory(string? filePath)
    {
        if (Path.GetDirectoryName(filePath) is { Length: > 0 } folder && !Directory.Exists(folder) && Try(() => Directory.CreateDirectory(folder)) != null)
            Debug.Log($"Created Directory, filePath: {filePath}");
    }

    public static void CreateAllDirectoriesInPath(string dirPath) => Directory.CreateDirectory(dirPath);

    /// <summary>Deletes a folder with everything in it, whatever the flag says.</summary>
    public static bool DeleteDirectory(string directoryPath, bool recursive) => Try(() => Directory.Delete(directoryPath, true));

    public static bool DeleteLongNameDirectory(string directoryPath) => DeleteDirectory(directoryPath, true);

    /// <summary>Deletes all files in a folder and below it; the folders stay.</summary>
    public static void DeleteDirectory(string path) => Try(() =>
    {
        foreach (string file in Directory.GetFiles(path, "*", SearchOption.AllDirectories))
            File.Delete(file);
    });

    /// <summary>Stops at a folder that is not empty.</summary>
    public static bool DeleteFolderContent(string dirPath) => Try(() =>
    {
        foreach (string file in Directory.GetFiles(dirPath))
            File.Delete(file);
        foreach (string folder in Directory.GetDirectories(dirPath))
            Directory.Delete(folder);
    });

    public static string[]? SearchFilesAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
        Directory.Exists(path) && fileNameToSearch != "" ? Directory.GetFiles(path, fileNameToSearch, searchOption) : null;

    public static string[]? SearchDirectoriesAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
        Directory.Exists(path) && dirNameToSearch != "" ? Directory.GetDirectories(path, dirNameToSearch, searchOption) : null;

    public static string? SearchFileAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
        SearchFilesAtPath(path, fileNameToSearch, searchOption)?.FirstOrDefault();

    public static string? SearchDirectoryAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
        SearchDirectoriesAtPath(path, dirNameToSearch, searchOption)?.FirstOrDefault();

    public static void DeleteFileRegex(string parentDir, string fileNameToSearch, SearchOption searchOption)
    {
        foreach (string file in SearchFilesAtPath(parentDir, fileNameToSearch, searchOption) ?? [])
            DeleteFile(file);
    }

    public static void DeleteDirectoriesRegex(string parentDir, string dirNameToSearch, SearchOption searchOption)
    {
        foreach (string folder in SearchDirectoriesAtPath(parentDir, dirNameToSearch, searchOption) ?? [])
            DeleteDirectory(folder);
    }

    /// <summary>Deletes all files whose path begins so, "FOLDER/BEGINNING".</summary>
    public static bool DeleteFileRegex(string fileRegex) => Try(() =>
    {
        foreach (string file in Directory.GetFiles(fileRegex[..fileRegex.LastIndexOf('/')]))
            if (file.Replace('\\', '/').Contains(fileRegex))
                File.Delete(file);
    });

    /// <summary>What is to be left out counts only for the files directly in the folder.</summary>
    public static void CopyDirectory(string sourceDirName, string destDirName, bool copySubDirs,
        string? ignoreExtension = null, IReadOnlyCollection<string>? forldersToIgnore = null) => Try(() =>
    {
        Directory.CreateDirectory(destDirName);
        foreach (string file in Directory.GetFiles(sourceDirName))
            if (forldersToIgnore?.Any(file.Contains) == true)
                Debug.Log($"Ignoring and not copying File or folder:{file}");
            else if (string.IsNullOrEmpty(ignoreExtension) || !file.EndsWith(ignoreExtension))
                Try(() => File.Copy(file, Path.Combine(destDirName, Path.GetFileName(file)), true));

        if (copySubDirs)
            foreach (string folder in Directory.GetDirectories(sourceDirName))
                CopyDirectory(folder, Path.Combine(destDirName, Path.GetFileName(folder)), true);
    });

    public static void CopyDirectory(DirectoryInfo source, DirectoryInfo destination, bool copySubDirs, string? ignoreExtension = null) =>
        CopyDirectory(source.FullName, destination.FullName, copySubDirs, ignoreExtension);
}
