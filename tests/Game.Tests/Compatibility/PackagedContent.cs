using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>The content as players have it: with the older files that ./package adds for other people's scripts.</summary>
static class PackagedContent
{
    public static ContentFolder Of(ContentFolder shipped) => shipped.Once("packaged", () =>
    {
        using IDisposable reading = shipped.StandIn();
        MadeFile[] older = OlderFiles.Make();
        return new ContentFolder(shipped.Place)
        {
            Edits = older.ToDictionary(file => "data/" + file.Path, file => file.Text, StringComparer.OrdinalIgnoreCase),
        };
    });
}
