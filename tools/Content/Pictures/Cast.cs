using System.Collections.Concurrent;
using Clankdown.Art;
using Clankdown.Desktop;

namespace Clankdown.Tools;

/// <summary>The robots of the game with their bodies, read when they are first asked for.</summary>
static class Cast
{
    /// <summary>A small quick one, a plain one, a broad one and the largest: what fits these fits all.</summary>
    public static readonly string[] Extremes = ["kawaii", "jackhammer", "mrsmashy", "tyrant"];

    static readonly ConcurrentDictionary<string, Lazy<Robot>> Known = [], Dummies = [];

    public static ContentFolder Folder => ContentFolder.Shipped;

    public static IReadOnlyList<string> All { get; } = [.. Roster.Of(Folder).All.Select(robot => robot.Id)];

    public static EffectBook Effects => EffectBook.Of(Folder);

    public static Robot Robot(string name) =>
        Known.GetOrAdd(name, n => new(() => RobotReader.Load(Folder, Roster.Of(Folder)[n].Id, Path.Combine(Folders.OfThisSystem().Cache, "robots")))).Value;

    /// <summary>The same robot, only to be measured: without baked shadows and meshes, which take most of the time.</summary>
    public static Robot Dummy(string name) =>
        Dummies.GetOrAdd(name, n => new(() => RobotReader.Load(Folder, Roster.Of(Folder)[n].Id, bakedFolder: null, kept: []))).Value;

    public static Robot[] Robots(IEnumerable<string> names) => [.. names.AsParallel().AsOrdered().Select(Robot)];

    public static Moves Moves(string robot) => Art.Moves.Of(Folder, robot);

    /// <summary>A robot's own moves, or those that a whole style shares.</summary>
    public static Moves MovesOf(string robotOrStyle) =>
        All.Contains(robotOrStyle) ? Moves(robotOrStyle)
        : Styles.Contains(robotOrStyle) || robotOrStyle == "portrait" ? Art.Moves.OfStyle(Folder, robotOrStyle)
        : throw new FormatException($"there is no robot and no style '{robotOrStyle}'");

    public static IReadOnlyList<string> Styles { get; } = [.. StyleTable.Of(Folder).Styles];

    public static string Family(string robot) => Roster.Of(Folder)[robot].Family;
}
