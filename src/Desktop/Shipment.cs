using Clankdown.Engine;

namespace Clankdown.Desktop;

/// <summary>Checks that the folder "content" is complete, in case the archive was only unpacked in part.</summary>
static class Shipment
{
    public static IReadOnlyList<string> Parts { get; } =
    [
        "arenas", "clips", "drawings", "effects", "figures", "portraits", "robots", "scenes", "screens", "services", "shaders", "songs",
        "sounds", "tables", "texts", "aliases.txt", "cipher.json", "interface.theme", "interface.typeface", "sprites.txt",
    ];

    /// <summary>An error message if something is missing, or null.</summary>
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
