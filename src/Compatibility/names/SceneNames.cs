namespace Clankdown.Compatibility;

/// <summary>Scenes by the numbers that older code knows them by.</summary>
public static class SceneNames
{
    static readonly string[] Names =
    [
        "GameMenu", "Loading", "temple_ruined", "garage_arena", "hoover_dam", "asian_palace",
        "rooftop", "aircraft_carrier", "iron_factory", "subway", "dojo",
    ];

    extension(Strings) { public static string? GetSceneString(eScenes scene) => Names.ElementAtOrDefault((int)scene); }
}

public enum eScenes
{
    MENU_SCENE, LOADING_SCENE, TEMPLE_RUINED, GARAGE_ARENA, HOOVER_DAM, ASIAN_PALACE, ROOFTOP, AIRCRAFT_CARRIER, IRON_FACTORY, SUBWAY, DOJO, MAX,
}
