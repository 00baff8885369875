namespace Clankdown.Rules;

/// <summary>The scenes in which robots fight. Each works has one of its own, its foreman's: that of its last ladder.</summary>
public static class Arenas
{
    internal static readonly eArena[] All = [.. Enum.GetValues<eArena>().Where(arena => arena is >= eArena.temple_ruined and < eArena.GameMenu)];

    /// <summary>The arena of the works that the player is playing.</summary>
    public static string Now => Of(Career.Playing.Works);

    /// <summary>The arena of a works' foreman.</summary>
    /// <param name="works">From 0.</param>
    public static string Of(int works) => $"{new CareerPlace(works, 0).WorksInfo.Arena}";

    /// <summary>Whether its special lights are on: its foreman is beaten, and the fight is not one of those in the dark (<see cref="IsDark"/>).</summary>
    /// <param name="fight">That for which the arena is prepared, if any.</param>
    public static bool IsLit(string arena, ChosenFight? fight)
    {
        int works = Career.AllWorks.FindIndex(works => $"{works.Arena}" == arena);
        if (works < 0 || !Career.IsWorksWon(works))
            return false;

        return fight is not CareerFight { Place: var place } || !IsDark(place);         // exhibitions and challenges are never dark
    }

    /// <summary>In the last works, all fights but those of the last ladder are fought in the dark, until their ladder is won.</summary>
    public static bool IsDark(CareerPlace ladder) => ladder.Works == Career.WorksCount - 1 && !ladder.IsOnLastLadder && !Career.IsLadderWon(ladder);

    public static bool TryParse(string scene, out eArena arena) => Enum.TryParse(scene, out arena) && All.Contains(arena);
}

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
