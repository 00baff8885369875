using Clankdown.Services;

namespace Clankdown.Tools;

/// <summary>What the game goes by at a first launch without its services: their own files, as they would send them.</summary>
static class ServiceFiles
{
    public static IEnumerable<MadeFile> Make(DesignTables tables) =>
        [new("config/game_variable_android.txt", GameVariables.Shipped(ContentFolder.Shipped) + "\n")];
}
