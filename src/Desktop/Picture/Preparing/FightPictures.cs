using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>The arena, light and robots of the next fight, as far as they are known in the menu. They are preloaded.</summary>
static class FightPictures
{
    public static string? Place(ContentFolder content) =>
        content.File("arenas/" + SceneChange.Scene, _ => true) != null ? SceneChange.Scene : null;

    public static IEnumerable<string> Robots(ContentFolder content) => Teams(content) is var (own, rivals) ? own.Concat(rivals) : [];

    /// <summary>The first robots of both teams, if they are known.</summary>
    public static (string Own, string Rival)? Pair(ContentFolder content) => Teams(content) is ([var own, ..], [var rival, ..]) ? (own, rival) : null;

    static (string[] Own, string[] Rivals)? Teams(ContentFolder content)
    {
        if (App.Existing<PlayerGameData>() is not { } player)
            return null;

        return (Known(Fights.Chosen?.Players ?? [.. player.Team]), Known(Fights.Chosen?.Rivals ?? []));

        string[] Known(IEnumerable<RobotCardInfo> team) => [.. team.Select(card => card.m_strRobotName).Where(IsKnown)];
        bool IsKnown(string name) => content.File($"robots/{name}", _ => true) != null;
    }
}
