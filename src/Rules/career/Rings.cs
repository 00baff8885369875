namespace Clankdown.Rules;

/// <summary>The arenas: the scenes in which robots fight. Each foreman has one, whose special light is on once it is beaten.</summary>
public static class Rings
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

    public static bool IsLit(string ring)
    {
        int works = Array.FindIndex(OfForemen, arena => $"{arena}" == ring);
        bool isBeaten = works >= 0 && Career.IsWorksWon(works);
        bool isOfCareer = ChosenFight.Now.InCareer != null;         // exhibitions and challenges have light everywhere
        return isBeaten && !(isOfCareer && IsDark(Career.Playing));
    }

    /// <summary>The last foreman has switched off the arenas of all other works. Each ladder that is won there lights one again.</summary>
    public static bool IsDark(CareerPlace ladder) => ladder.Works == Career.Works - 1 && !ladder.IsOnLastLadder && !Career.IsLadderWon(ladder);

    public static bool TryParse(string scene, out eArena ring) => Enum.TryParse(scene, out ring) && All.Contains(ring);
}
