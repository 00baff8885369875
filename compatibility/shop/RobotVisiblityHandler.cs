namespace Clankdown.Compatibility;

/// <summary>A list of robots that the shop may show, as older scripts know it. The game needs none: it hides the main prizes of challenges.</summary>
public sealed class RobotVisiblityHandler
{
    const string Path = "challenges/NewRobots.txt";

    RobotVisiblityHandler()
    {
        GameTable table = GameTable.Open(Path);
        for (int i = 0; i < table.Lines.Length && table.Lines[i].Length > 0; i++)
        {
            TableRow row = table.Line(i);
            if (row[0].Length > 0 && row.Enum(0, "old robot", out eRobotCardName old))
                oldRobots.Add(old);
            if (row.Count > 1 && row[1].Length > 0 && row.Enum(1, "new robot", out eRobotCardName young))
                newRobots.Add(young);
        }
    }

    public static RobotVisiblityHandler Instance => Single<RobotVisiblityHandler>.It ??= new();

    public List<eRobotCardName> oldRobots { get; } = [];
    public List<eRobotCardName> newRobots { get; } = [];

    public static void Init() => _ = Instance;

    public bool RobotStatus(string robotName, int index)
    {
        eRobotCardName robot = Strings.ParseEnum(eRobotCardName.none, robotName);
        return robot.IsOwned || oldRobots.Contains(robot) && RobotVisibility.IsShown(robot);
    }
}
