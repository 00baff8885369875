using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>What will probably be seen next: while the player still waits, workers read it.</summary>
static class NextFight
{
    /// <summary>In the order of the tiers.</summary>
    static readonly string[] Career = ["garage_arena", "subway", "hoover_dam", "iron_factory", "rooftop", "asian_palace", "temple_ruined", "aircraft_carrier", "dojo"];

    /// <summary>Where the player's career stands.</summary>
    public static string CareerPlace => Career[Math.Clamp(Single<PlayerGameData>.It?.m_PlayingTier ?? 0, 0, Career.Length - 1)];

    public static string? Place(ContentFolder content) =>
        content.File("arenas/" + Globals.NextLeveltoLoad, _ => true) != null ? Globals.NextLeveltoLoad : null;

    public static IEnumerable<string> Robots(ContentFolder content)
    {
        if (Single<GameProgressionController>.It is not { } career)
            return [];
        return career.m_objCurrentPlayerRobotCardInfoList.Concat(career.m_objCurrentOpponentRobotCardInfiList)
            .Select(card => card.m_strRobotName)
            .Where(name => content.File($"robots/{name}", _ => true) != null);
    }
}
