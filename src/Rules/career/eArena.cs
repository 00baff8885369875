namespace Clankdown.Rules;

/// <summary>Scenes; the member names are the scene names. The arenas stand between Loading_3D and GameMenu.</summary>
public enum eArena
{
    none,
    Trailer,
    Loading_3D,
    temple_ruined,
    garage_arena,
    hoover_dam,
    asian_palace,
    rooftop,
    aircraft_carrier,
    iron_factory,
    subway,
    dojo,
    GameMenu,
    Loading,
    ComicIntro,
    LoadAssetBundle,
    max_arenas,
}
