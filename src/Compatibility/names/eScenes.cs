namespace Clankdown.Compatibility;

/// <summary>Scenes by the number that older code knows them by.</summary>
public enum eScenes
{
    MENU_SCENE,
    LOADING_SCENE,
    TEMPLE_RUINED,
    GARAGE_ARENA,
    HOOVER_DAM,
    ASIAN_PALACE,
    ROOFTOP,
    AIRCRAFT_CARRIER,
    IRON_FACTORY,
    SUBWAY,
    DOJO,
    MAX,
}
