using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>The player's three in front of the audience: the first a step ahead, the camera at the height of their boots.</summary>
public static class Trio
{
    /// <summary>The height in metres for which cutscenes are filmed: a taller robot needs the camera farther away.</summary>
    public const float UsualHeight = 2.1f;

    const float Smallest = 0.85f;       // small ones may come nearer, but only so far

    static readonly Vector3[] Places = [new(0, 0, 0.6f), new(-2.15f, 0, -0.1f), new(2.15f, 0, -0.1f)];

    /// <summary>Of the tallest, compared with most robots.</summary>
    public static float Size(IEnumerable<eRobotCardName> team) =>
        MathF.Max(Smallest, team.Max(robot => Roster.Of(Content.Folder)[$"{robot}"].Height) / UsualHeight);

    /// <summary>Leaves room for a title above them, and for words below.</summary>
    public static Viewpoint View
    {
        get
        {
            float size = Size(PlayerGameData.Instance.m_PlayerRobotTeam);
            return new(new(0, 0.5f, 8.6f * size), new(0, 1.35f * size, 0), 34);
        }
    }

    public static Node[] Cast(Film film) => [.. PlayerGameData.Instance.m_PlayerRobotTeam.Select((robot, i) => film.Cast(Stand(robot, i, film.Node)))];

    /// <summary>Puts a robot to its place, counted from 0.</summary>
    public static Node Stand(eRobotCardName robot, int place, Node set) =>
        Film.Stand(robot, Places[place], Places[place].X > 0 ? -Vector3.UnitX : Vector3.UnitX, set);

    /// <summary>The victory clip. Robots' own scenes have props with them, so only one plays at a time.</summary>
    public static string Joy(int place) => place == 0 ? "win" : "triumph";
}
