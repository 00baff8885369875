using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>What will probably be seen next: while the player still waits, workers read it.</summary>
static class NextFight
{
    public static string? Place(ContentFolder content) =>
        content.File("arenas/" + Globals.NextLeveltoLoad, _ => true) != null ? Globals.NextLeveltoLoad : null;

    /// <summary>The light in which it would begin now.</summary>
    public static LightKey Light(Arena arena) => arena.Light(LightSettingLoader.HourOfFight);

    public static IEnumerable<string> Robots(ContentFolder content) => Single<GameProgressionController>.It is { } career
        ? Known(content, Garage.Instance.Team).Concat(Known(content, career.m_objCurrentOpponentRobotCardInfiList))
        : [];

    /// <summary>The two who begin, if they are known.</summary>
    public static (string Own, string Rival)? Pair(ContentFolder content) =>
        Single<GameProgressionController>.It is { } career
        && Known(content, Garage.Instance.Team).FirstOrDefault() is { } own
        && Known(content, career.m_objCurrentOpponentRobotCardInfiList).FirstOrDefault() is { } rival
            ? (own, rival)
            : null;

    static IEnumerable<string> Known(ContentFolder content, IEnumerable<RobotCardInfo> team) =>
        team.Select(card => card.m_strRobotName).Where(name => content.File($"robots/{name}", _ => true) != null);
}
