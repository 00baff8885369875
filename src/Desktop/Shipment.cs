using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>What has to lie in the folder "content". Who unpacks half of an archive, or loses a folder later, would see a black window.</summary>
static class Shipment
{
    public static IReadOnlyList<string> Parts { get; } =
    [
        "arenas", "clips", "config", "data", "drawings", "effects", "figures", "portraits", "robots", "scenes", "screens", "services", "shaders", "songs",
        "sounds", "tables", "texts", "aliases.txt", "interface.theme", "interface.typeface", "sprites.txt",
    ];

    /// <summary>What is missing, and what to do; null if nothing.</summary>
    public static string? Missing
    {
        get
        {
            try
            {
                string content = ContentFolder.Shipped.Place;
                return Parts.FirstOrDefault(part => !Path.Exists(Path.Combine(content, part))) is { } lost
                    ? $"\"{lost}\" is missing in {content}. Unpack the whole archive again." : null;
            }
            catch (DirectoryNotFoundException e)
            {
                return e.Message;
            }
        }
    }
}
