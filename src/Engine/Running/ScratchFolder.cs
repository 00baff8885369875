namespace Clankdown.Engine;

/// <summary>A new temporary folder, deleted when this is disposed, at the latest when the process ends.</summary>
public sealed class ScratchFolder : IDisposable
{
    static readonly Lazy<string> All = new(() =>
    {
        string all = Directory.CreateTempSubdirectory("clankdown-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Remove(all);
        return all;
    });

    public string Place { get; } = Directory.CreateDirectory(Path.Combine(All.Value, Guid.NewGuid().ToString("N"))).FullName;

    public void Dispose() => Remove(Place);

    /// <summary>Deletes a folder that is no longer needed. One that is in use stays.</summary>
    static void Remove(string folder)
    {
        try
        {
            Directory.Delete(folder, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // a file in it is still open, or somebody else has deleted it
        }
    }
}
