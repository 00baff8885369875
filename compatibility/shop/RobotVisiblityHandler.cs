namespace Clankdown.Compatibility;

/// <summary>The robots that the shop may show: all but the main prizes of challenges.</summary>
public sealed class RobotVisiblityHandler
{
    public static RobotVisiblityHandler Instance => App.State<RobotVisiblityHandler>();

    public List<eRobotCardName> oldRobots { get; } = [.. RobotCatalogue.Instance.Robots.Keys.Where(robot => !Categories.Instance.IsMegaReward(robot))];
    public List<eRobotCardName> newRobots { get; } = [];

    public static void Init() => _ = Instance;

    public bool RobotStatus(string robotName, int index)
    {
        eRobotCardName robot = Strings.ParseEnum(eRobotCardName.none, robotName);
        return robot.IsOwned || oldRobots.Contains(robot) && RobotVisibility.IsShown(robot);
    }
}
