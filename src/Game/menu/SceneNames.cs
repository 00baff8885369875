namespace Clankdown.Game;

/// <summary>Scenes by the numbers that older code knows them by.</summary>
public static class SceneNames
{
    const int FirstArena = (int)eScenes.TEMPLE_RUINED;
    const int Arenas = 9;

    static readonly string[] Names =
    [
        "GameMenu", "Loading", "temple_ruined", "garage_arena", "hoover_dam", "asian_palace",
        "rooftop", "aircraft_carrier", "iron_factory", "subway", "dojo",
    ];

    extension(Strings)
    {
        public static string? GetSceneString(eScenes scene) => Names.ElementAtOrDefault((int)scene);

        /// <summary>The name of one of the nine arenas, chosen at random.</summary>
        public static string GetSceneName() => Names[App.Current.Random.Next(1, 100) % Arenas + FirstArena];
    }
}
