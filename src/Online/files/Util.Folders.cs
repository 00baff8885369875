namespace Clankdown.Game;

/// <content>Folders.</content>
public static partial class Util
{
    /// <summary>The folder that is to hold a file.</summary>
    public static void CreateDirectory(string? filePath)
    {
        if (Path.GetDirectoryName(filePath) is { Length: > 0 } folder && !Directory.Exists(folder) && Try(() => Directory.CreateDirectory(folder)) != null)
            Debug.Log($"Created Directory, filePath: {filePath}");
    }

    /// <summary>Deletes a folder with everything in it, whatever the flag says.</summary>
    public static bool DeleteDirectory(string directoryPath, bool recursive) => Try(() => Directory.Delete(directoryPath, true));

    /// <summary>Deletes all files in a folder and below it; the folders stay.</summary>
    public static void DeleteDirectory(string path) => Try(() =>
    {
        foreach (string file in Directory.GetFiles(path, "*", SearchOption.AllDirectories))
            File.Delete(file);
    });

    public static string[]? SearchFilesAtPath(string path, string fileNameToSearch, SearchOption searchOption) =>
        Directory.Exists(path) && fileNameToSearch != "" ? Directory.GetFiles(path, fileNameToSearch, searchOption) : null;

    public static string[]? SearchDirectoriesAtPath(string path, string dirNameToSearch, SearchOption searchOption) =>
        Directory.Exists(path) && dirNameToSearch != "" ? Directory.GetDirectories(path, dirNameToSearch, searchOption) : null;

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
}
