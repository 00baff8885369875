using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>The content as players have it: with the older files that ./package adds for other people's scripts.</summary>
static class PackagedContent
{
    static readonly Lazy<ContentFolder> Made = new(() => new(ContentFolder.Shipped.Place)
    {
        Edits = OlderFiles.Make(new DesignTables(ContentFolder.Shipped)).ToDictionary(file => "data/" + file.Path, file => file.Text, StringComparer.OrdinalIgnoreCase),
    });

    public static ContentFolder Folder => Made.Value;
}
