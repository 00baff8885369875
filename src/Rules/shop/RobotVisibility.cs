namespace Clankdown.Rules;

/// <summary>Which robots the shop shows and sells to players who do not own them.</summary>
public static class RobotVisibility
{
    /// <summary>The main prizes of challenges stay hidden.</summary>
    public static bool IsShown(eRobotCardName robot) =>
        robot.IsOwned
        || !Categories.Instance.IsMegaReward(robot) && ShopData.Find(robot) is { IsOnSale: true };

    /// <summary>Whether a robot is secret, and the player has not won it yet.</summary>
    public static bool IsSecret(eRobotCardName robot) =>
        robot.Info.IsSecret && !robot.IsOwned;

    /// <summary>Whether the visitors' book gives a robot, and the player has not signed yet.</summary>
    public static bool IsGift(eRobotCardName robot) =>
        robot.Info.IsGift && !Saved.Settings.DoneFB_Login;

    /// <summary>Prizes and presents are only sold to players who have one already: as copies, for a promotion.</summary>
    public static bool IsSold(eRobotCardName robot) =>
        robot.IsOwned
        || !robot.Info.IsSecret && !robot.Info.IsGift && IsShown(robot);
}
