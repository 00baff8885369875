namespace Clankdown.Rules;

/// <summary>The scenes in which robots fight. Each works has one of its own, its foreman's.</summary>
public static class Arenas
{
    internal static readonly eArena[] All = [.. Enum.GetValues<eArena>().Where(arena => arena is >= eArena.temple_ruined and < eArena.GameMenu)];

    static readonly eArena[] OfForemen =
    [
        eArena.garage_arena, eArena.subway, eArena.hoover_dam, eArena.iron_factory, eArena.rooftop,
        eArena.asian_palace, eArena.temple_ruined, eArena.aircraft_carrier, eArena.dojo,
    ];

    /// <summary>The arena of the works that the player is playing.</summary>
    public static string Now => Of(Career.Playing.Works);

    /// <param name="works">From 0.</param>
    public static string Of(int works) => $"{OfForemen[Math.Clamp(works, 0, OfForemen.Length - 1)]}";

    /// <summary>Whether its special lights are on: its foreman is beaten, and the fight is not one of those in the dark (<see cref="IsDark"/>).</summary>
    /// <param name="fight">That for which the arena is prepared, if any.</param>
    public static bool IsLit(string arena, ChosenFight? fight)
    {
        int works = Array.FindIndex(OfForemen, foremans => $"{foremans}" == arena);
        if (works < 0 || !Career.IsWorksWon(works))
            return false;

        return fight is not CareerFight { Place: var place } || !IsDark(place);         // exhibitions and challenges are never dark
    }

    /// <summary>In the last works, all fights but those of the last ladder are fought in the dark, until their ladder is won.</summary>
    public static bool IsDark(CareerPlace ladder) => ladder.Works == Career.WorksCount - 1 && !ladder.IsOnLastLadder && !Career.IsLadderWon(ladder);

    public static bool TryParse(string scene, out eArena arena) => Enum.TryParse(scene, out arena) && All.Contains(arena);
}
