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
    public static string Now => Of(App.Existing<PlayerGameData>()?.Playing.Works ?? 0);

    /// <param name="works">From 0.</param>
    public static string Of(int works) => $"{OfForemen[Math.Clamp(works, 0, OfForemen.Length - 1)]}";

    /// <summary>Whether its special lights are on: the foreman is beaten, and the last one has not switched them off.</summary>
    public static bool IsLit(string arena)
    {
        int works = Array.FindIndex(OfForemen, foremans => $"{foremans}" == arena);
        if (works < 0 || !Career.IsWorksWon(works))
            return false;

        bool isSwitchedOff = ChosenFight.Now.InCareer != null && IsDark(Career.Playing);        // exhibitions and challenges have light everywhere
        return !isSwitchedOff;
    }

    /// <summary>The last foreman has switched off the arenas of all other works. Each ladder that is won there lights one again.</summary>
    public static bool IsDark(CareerPlace ladder) => ladder.Works == Career.Works - 1 && !ladder.IsOnLastLadder && !Career.IsLadderWon(ladder);

    public static bool TryParse(string scene, out eArena arena) => Enum.TryParse(scene, out arena) && All.Contains(arena);
}
