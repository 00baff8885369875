namespace Clankdown.Engine;

/// <summary>Empty folders for games that nobody goes on with; gone when the process ends.</summary>
static class ScratchFolder
{
    static readonly Lazy<string> All = new(() =>
    {
        string all = Directory.CreateTempSubdirectory("clankdown-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(all, true);
        return all;
    });

    public static string New() => Directory.CreateDirectory(Path.Combine(All.Value, Guid.NewGuid().ToString("N"))).FullName;
}
