using Clankdown.Desktop.Tools;

namespace Clankdown.Tools;

/// <summary>Notices when somebody has edited a generated file: writing it anew undoes that, and should not do so without a word.</summary>
static class HandEdits
{
    static string Root => Path.GetDirectoryName(ContentFolder.Shipped.Place)!;

    /// <summary>Its age is that of the last writing.</summary>
    static string Mark => Path.Combine(Root, "tools", "Content", "obj", "data.written");

    /// <summary>Those that were saved since the last writing, and are not as they were committed: what came by git is nobody's edit.</summary>
    public static IReadOnlyList<MadeFile> Among(IEnumerable<MadeFile> files)
    {
        DateTime last = File.GetLastWriteTimeUtc(Mark);         // long ago if there was none
        MadeFile[] saved = [.. files.Where(file => File.Exists(file.Place) && File.GetLastWriteTimeUtc(file.Place) > last)];
        if (saved.Length == 0)
            return saved;

        string[] changes = (Git.Changes(Root, "content") ?? "").Split('\n');
        return [.. saved.Where(file => changes.Contains($"+++ content/{file.Path}"))];
    }

    public static void Forget()
    {
        if (Directory.Exists(Path.GetDirectoryName(Mark)))
            File.WriteAllText(Mark, "");
    }
}
