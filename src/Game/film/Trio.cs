using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>The player's team in a cutscene: the first robot stands a step ahead, and the camera looks up from the height of their boots.</summary>
public static class Trio
{
    /// <summary>The height in metres for which cutscenes are filmed: a taller robot needs the camera farther away.</summary>
    public const float UsualHeight = 2.1f;

    const float Smallest = 0.85f;       // limits how close the camera comes to small robots

    static readonly Vector3[] Places = [new(0, 0, 0.6f), new(-2.15f, 0, -0.1f), new(2.15f, 0, -0.1f)];

    /// <summary>The height of the tallest robot, relative to the usual height.</summary>
    public static float Size(IEnumerable<eRobotCardName> team)
    {
        float tallest = team.Max(robot => Roster.Of(ContentFolder.Shipped)[$"{robot}"].Height);
        return MathF.Max(Smallest, tallest / UsualHeight);
    }

    /// <summary>Shows the whole team, with room for a title above and a text below.</summary>
    public static Viewpoint View
    {
        get
        {
            float size = Size(Saved.Game.m_PlayerRobotTeam);
            return new(new(0, 0.5f, 8.6f * size), new(0, 1.35f * size, 0), 34);
        }
    }

    public static Node[] Cast(Film film) => [.. Saved.Game.m_PlayerRobotTeam.Select((robot, i) => film.Cast(Stand(robot, i, film.Node)))];

    /// <summary>Adds a robot in its place, counted from 0.</summary>
    public static Node Stand(eRobotCardName robot, int place, Node set) =>
        Film.Stand(robot, Places[place], Places[place].X > 0 ? -Vector3.UnitX : Vector3.UnitX, set);

    /// <summary>The victory clip. Only the first robot plays its own, because those bring props along.</summary>
    public static string Joy(int place) => place == 0 ? "win" : "triumph";
}
