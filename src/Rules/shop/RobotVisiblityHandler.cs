namespace Clankdown.Rules;

/// <summary>Which robots the shop shows to players who do not own them.</summary>
public sealed class RobotVisiblityHandler
{
    const string Path = "challenges/NewRobots.txt";

    public readonly List<eRobotCardName> oldRobots = [], newRobots = [];

    public RobotVisiblityHandler()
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

    public static RobotVisiblityHandler Instance => App.State<RobotVisiblityHandler>();

    public static void Init() => _ = Instance;

    public bool IsShown(eRobotCardName robot) =>
        PlayerGameData.Instance.Owns(robot)
        || oldRobots.Contains(robot) && !Categories.Instance.IsMegaReward($"{robot}") && ShopData.Instance.IsReadyForSale($"{robot}");

    /// <summary>Whether a robot is secret, and the player has not won it yet.</summary>
    public static bool IsSecret(eRobotCardName robot) =>
        RobotCatalogue.Instance.Find(robot) is { IsSecret: true } && !PlayerGameData.Instance.Owns(robot);

    /// <summary>Whether the visitors' book gives a robot, and the player has not signed yet.</summary>
    public static bool IsGift(eRobotCardName robot) =>
        RobotCatalogue.Instance.Find(robot) is { IsGift: true } && !SettingData.Instance.DoneFB_Login;

    /// <summary>Prizes and presents are only sold to players who have one already: as copies, for a promotion.</summary>
    public bool IsSold(eRobotCardName robot) =>
        PlayerGameData.Instance.Owns(robot)
        || RobotCatalogue.Instance.Find(robot) is { IsSecret: false, IsGift: false } && IsShown(robot);
}
