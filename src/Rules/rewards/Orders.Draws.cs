namespace Clankdown.Rules;

/// <content>Cards of an order that are random, or for the player's strongest or weakest robot.</content>
public static partial class Orders
{
    /// <summary>One of the robots: any, or that with the smallest or largest sum of armour and power.</summary>
    public static eRobotCardName GetRobotWTRStats(eRobotCardStats stats, List<eRobotCardName>? robotList, bool bIsOwned) =>
        Choose(robotList, stats, eRobotCardName.none,
            robot => bIsOwned ? Garage.Instance.Find(robot)?.CurrentAPS.Stats ?? 0 : RobotCatalogue.Instance.Find(robot)?.Stats ?? 0);

    /// <summary>Draws a buff: any, or the one of which the player has least or most.</summary>
    public static eBuffs GetBuffWTRQuantity(eRobotCardStats stats, List<eBuffs>? buffList) =>
        Choose(buffList, stats, eBuffs.NONE, buff => Saved.GetBuffCardQuantity(buff));

    static eRobotCardName DrawRobot(eRobotCardTypes grade, eRobotStatus status, eRobotCardStats stats)
    {
        List<eRobotCardName> robots = CardChoice.RobotsOf(grade);
        List<eRobotCardName> owned = robots.FindAll(Saved.OwnedRobotCardNameList.Contains);
        List<eRobotCardName> promoted = owned.FindAll(robot => Garage.Instance.Find(robot)?.RobotRank > eRobotRanks.Normal);
        List<eRobotCardName> candidates = status switch
        {
            eRobotStatus.owned => owned,
            eRobotStatus.promoted => promoted.Count > 0 ? promoted : owned,
            eRobotStatus.unowned => [.. robots.Except(owned)],
            _ => [],
        };
        return status == eRobotStatus.None ? eRobotCardName.none
            : candidates.Count == 0 ? Choose(robots, eRobotCardStats.Any, eRobotCardName.none, _ => 0)
            : GetRobotWTRStats(stats, candidates, bIsOwned: status != eRobotStatus.unowned);
    }

    static eBuffs DrawBuff(eRobotStatus status, eRobotCardStats stats)
    {
        List<eBuffs> buffs = [.. Buffs.All];
        List<eBuffs> candidates = status switch
        {
            eRobotStatus.owned => buffs.FindAll(buff => Saved.GetBuffCardQuantity(buff) > 0),
            eRobotStatus.unowned => buffs.FindAll(buff => Saved.GetBuffCardQuantity(buff) == 0),
            _ => [],
        };
        return status is eRobotStatus.None or eRobotStatus.promoted ? eBuffs.NONE
            : candidates.Count == 0 ? Choose(buffs, eRobotCardStats.Any, eBuffs.NONE, _ => 0)
            : GetBuffWTRQuantity(status == eRobotStatus.unowned ? eRobotCardStats.Any : stats, candidates);
    }

    static eSupportCardID DrawSupportCard(eRobotCardName robot, eSupportCardType kind) =>
        CardChoice.SupportCard(robot, kind == eSupportCardType.any ? CardChoice.AnyKind(App.Current.Random) : kind);

    /// <summary>The first of several equal ones.</summary>
    static T Choose<T>(List<T>? things, eRobotCardStats stats, T none, Func<T, float> worth) => things is not { Count: > 0 } ? none : stats switch
    {
        eRobotCardStats.Any => things[App.Current.Random.Next(things.Count)],
        eRobotCardStats.Min => things.MinBy(worth)!,
        eRobotCardStats.Max => things.MaxBy(worth)!,
        _ => none,
    };
}

/// <summary>How a robot is chosen for a gift.</summary>
public enum eRobotCardStats
{
    None = -1,
    Min,
    Max,
    Any,
}
