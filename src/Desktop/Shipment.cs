using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>Checks that the folder "content" is complete: after half an unpacked archive, or a lost folder, the player would see a black window.</summary>
static class Shipment
{
    public static IReadOnlyList<string> Parts { get; } =
    [
        "arenas", "clips", "config", "data", "drawings", "effects", "figures", "portraits", "robots", "scenes", "screens", "services", "shaders", "songs",
        "sounds", "tables", "texts", "aliases.txt", "interface.theme", "interface.typeface", "sprites.txt",
    ];

    /// <summary>What is missing, and what to do; null if nothing is.</summary>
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
