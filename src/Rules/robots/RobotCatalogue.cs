namespace Clankdown.Rules;

/// <summary>All robots of the game, with their public data.</summary>
public sealed class RobotCatalogue
{
    const string Path = "robot_info/robot_basic_info.txt";

    public readonly Dictionary<eRobotCardName, StructRobotBasicInfo> Robots = [];

    public RobotCatalogue()
    {
        foreach (TableRow row in GameTable.Open(Path).Rows())
        {
            if (row.Count < 2)
                continue;

            bool isGood = row.Enum(0, "robot", out eRobotCardName robot)
                & row.Enum(3, "card type", out eRobotCardTypes type)
                & row.Float(4, "armour", out float health)
                & row.Float(5, "power", out float damage)
                & row.Int(6, "highest level", out int maxLevel);
            if (isGood)
                Robots[robot] = new StructRobotBasicInfo
                {
                    robotName = robot,
                    cardType = type,
                    health = health,
                    damage = damage,
                    MaxLevel = maxLevel,
                    IsSecret = row[7] == "secret",
                    IsGift = row[7] == "gift",
                };
        }
    }

    public static RobotCatalogue Instance => App.State<RobotCatalogue>();

    public StructRobotBasicInfo? Find(eRobotCardName robot) => Robots.GetValueOrDefault(robot);

    /// <summary>All robots of a grade, except secret ones. <see cref="eRobotCardTypes.any"/> gives these, too.</summary>
    public List<eRobotCardName> Of(eRobotCardTypes grade) => grade switch
    {
        eRobotCardTypes.any => [.. Robots.Keys],
        _ => [.. Robots.Values.Where(robot => robot.cardType == grade && !robot.IsSecret).Select(robot => robot.robotName)],
    };
}
