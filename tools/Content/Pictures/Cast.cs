using System.Collections.Concurrent;
using Clankdown.Art;
using Clankdown.Desktop;

namespace Clankdown.Tools;

/// <summary>All robots of the game, loaded when they are first used.</summary>
static class Cast
{
    /// <summary>A small, an average, a broad and the largest robot, to check what has to work with all.</summary>
    public static readonly string[] Extremes = ["kawaii", "jackhammer", "mrsmashy", "tyrant"];

    static readonly ConcurrentDictionary<string, Lazy<Robot>> Known = [], Dummies = [];

    public static ContentFolder Folder => ContentFolder.Shipped;

    public static IReadOnlyList<string> All { get; } = [.. Roster.Of(Folder).All.Select(robot => robot.Id)];

    public static EffectBook Effects => EffectBook.Of(Folder);

    public static Robot Robot(string name) =>
        Known.GetOrAdd(name, n => new(() => RobotReader.Load(Folder, Roster.Of(Folder)[n].Id, Path.Combine(Folders.OfThisSystem().Cache, "robots")))).Value;

    /// <summary>A robot without meshes and baked shadows, which take long to make. Enough for measurements.</summary>
    public static Robot Dummy(string name) =>
        Dummies.GetOrAdd(name, n => new(() => RobotReader.Load(Folder, Roster.Of(Folder)[n].Id, bakedFolder: null, kept: []))).Value;

    public static Robot[] Robots(IEnumerable<string> names) => [.. names.AsParallel().AsOrdered().Select(Robot)];

    public static Moves Moves(string robot) => Art.Moves.Of(Folder, robot);

    /// <summary>The moves of a robot or a style.</summary>
    public static Moves MovesOf(string robotOrStyle)
    {
        if (All.Contains(robotOrStyle))
            return Moves(robotOrStyle);
        if (Styles.Contains(robotOrStyle) || robotOrStyle == "portrait")
            return Art.Moves.OfStyle(Folder, robotOrStyle);
        throw new FormatException($"there is no robot and no style '{robotOrStyle}'");
    }

    public static IReadOnlyList<string> Styles { get; } = [.. StyleTable.Of(Folder).Styles];

    public static string Family(string robot) => Roster.Of(Folder)[robot].Family;
}
