using Clankdown.Services;

namespace Clankdown.Tools;

/// <summary>What the game uses if its services do not answer at the first launch: the files that they would have sent.</summary>
static class ServiceFiles
{
    public static IEnumerable<MadeFile> Make(DesignTables tables) =>
        [new("data/game_variable_android.txt", GameVariables.Shipped(ContentFolder.Shipped) + "\n") { Source = "content/services" }];
}
