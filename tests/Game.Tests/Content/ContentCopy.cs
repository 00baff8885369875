namespace Clankdown.Tests;

/// <summary>What ships, in a folder where a test may spoil it.</summary>
static class ContentCopy
{
    /// <summary>Copies all but the drawn portraits.</summary>
    public static void Make(string place)
    {
        string shipped = ContentFolder.Shipped.Place;
        foreach (string file in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) != ".png"))
        {
            string copy = Path.Combine(place, Path.GetRelativePath(shipped, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
