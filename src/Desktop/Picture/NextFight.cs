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

    public static IEnumerable<string> Robots(ContentFolder content)
    {
        if (Single<GameProgressionController>.It is not { } career)
            return [];
        return Garage.Instance.Team.Concat(career.m_objCurrentOpponentRobotCardInfiList)
            .Select(card => card.m_strRobotName)
            .Where(name => content.File($"robots/{name}", _ => true) != null);
    }
}
