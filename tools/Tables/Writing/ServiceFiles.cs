using Clankdown.Services;

namespace Clankdown.Tools;

/// <summary>The variables that the game uses if the live services do not answer at its first start.</summary>
static class ServiceFiles
{
    public static IEnumerable<MadeFile> Make(DesignTables tables) =>
        [new("data/game_variable_android.txt", GameVariables.Shipped(ContentFolder.Shipped) + "\n") { Source = "content/services" }];
}
