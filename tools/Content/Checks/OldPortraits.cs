namespace Clankdown.Tools;

/// <summary>Reminds whoever changes the looks of a robot or an arena that the menus still show an older picture.</summary>
static class OldPortraits
{
    static readonly (string Folder, string Pictures, string Who, string Command)[] Shown =
    [
        ("content/robots", "portraits", "Cards show", "portraits content/portraits --size 256 --robots"),
        ("content/robots", "figures", "The way into a fight shows", "figures content/figures --size 384 --robots"),
        ("content/arenas", "portraits", "Cards show", "places content/portraits"),
    ];

    /// <param name="root">Where the folder "content" lies.</param>
    /// <param name="changed">The files that are not as they were committed.</param>
    public static IEnumerable<string> Find(string root, IEnumerable<string> changed) =>
        from file in changed.Distinct()
        from shown in Shown
        where Path.GetDirectoryName(file)?.Replace('\\', '/') == shown.Folder
        let name = Path.GetFileNameWithoutExtension(file)
        let picture = Path.Combine(root, "content", shown.Pictures, name + ".png")
        where File.Exists(picture) && File.GetLastWriteTimeUtc(Path.Combine(root, file)) > File.GetLastWriteTimeUtc(picture)
        select $"{shown.Who} {name} as it was. If it looks different now: dotnet run -c Release --project tools/Content -- {shown.Command} {name}";
}
