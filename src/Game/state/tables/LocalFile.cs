/*
 * Reads and writes text files below a folder of the player's data; both ways ask PathOf first, and
 * a refused name gives null or false.
 */
using System.Text;

namespace Clankdown.Game;

/// <summary>Files in the player's data folder. A name that leads out of its folder is refused.</summary>
static class LocalFile
{
    public static string? Read(string folder, string name) =>
        PathOf(folder, name) is { } path && File.Exists(path) ? File.ReadAllText(path) : null;

    public static bool Write(string folder, string name, string text)
    {
        if (PathOf(folder, name) is not { } path)
            return false;

        SafeFile.Write(path, Encoding.UTF8.GetBytes(text));
        return true;
    }

    static string? PathOf(string folder, string name)
    {
        // The separator at the end matters: without it, "../ab/x" asked of folder "a" would pass,
        // because "ab" starts with "a".
        string root = Path.GetFullPath(Path.Combine(App.Current.Host.Folder, folder)) + Path.DirectorySeparatorChar;
        string path = Path.GetFullPath(Path.Combine(root, name));
        if (path.StartsWith(root, StringComparison.Ordinal))
            return path;

        Log.Error($"\"{name}\" leads out of {folder}");
        return null;
    }
}
