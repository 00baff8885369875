namespace Clankdown.Online;

/// <content>Folders.</content>
public static partial class Util
{
    /// <summary>Creates the folder that a file belongs in.</summary>
    public static void CreateDirectory(string? filePath)
    {
        string? folder = Path.GetDirectoryName(filePath);
        if (string.IsNullOrEmpty(folder) || Directory.Exists(folder))
            return;

        Try(() => Directory.CreateDirectory(folder));
    }

    /// <summary>Deletes a folder with everything in it.</summary>
    public static bool DeleteFolder(string directoryPath) => Try(() => Directory.Delete(directoryPath, true));
}
