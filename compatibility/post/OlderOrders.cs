namespace Clankdown.Compatibility;

/// <summary>Rewards that the game itself never promises: random cards, crates, and all robots of a synergy.</summary>
public static class OlderOrders
{
    const int MostPacks = 255;      // a mistake in an order must not keep the game busy for hours

    /// <summary>What scripts have had done last; null if nothing was done.</summary>
    internal static ref OrderResult? Last => ref Attached.Value<OrderResult?>();

    /// <summary>From now on, news and parcels may promise all of it.</summary>
    public static void Allow() => Orders.Reward = Grant;

    static OrderResult? Grant(IReadOnlyDictionary<string, object?> values)
    {
        if (QuestRewardData.Read(values) is not { } reward
            || !values.TryRead("status", eRobotStatus.None, out eRobotStatus status)
            || !values.TryRead("stats", eRobotCardStats.None, out eRobotCardStats stats))
            return null;

        return Give(reward, status, stats);
    }

    /// <summary>If it names no card, one is drawn from the robots or buffs with this status. Null if nothing was given.</summary>
    public static OrderResult? Give(QuestRewardData reward, eRobotStatus status = eRobotStatus.None, eRobotCardStats stats = eRobotCardStats.None)
    {
        if (reward.cardType == eRobotCardTypes.none)
            reward.cardType = eRobotCardTypes.bronze;
        if (reward.quantity < 1)
            return null;

        switch (reward.rewardType)
        {
            case eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint:
                return Give(new(reward.rewardType, Amount: reward.quantity), reward.quantity);
            case eRewardTypes.RobotCard:
                eRobotCardName robot = reward.robotCard != eRobotCardName.none ? reward.robotCard : DrawRobot(reward.cardType, status, stats);
                return Give(new(reward.rewardType, Robot: robot, Amount: reward.quantity), robot);
            case eRewardTypes.SupportCard:
                eSupportCardID card = reward.supportCard != eSupportCardID.None ? reward.supportCard
                    : DrawSupportCard(DrawRobot(reward.cardType, status, stats), reward.sptCardType);
                return Give(new(reward.rewardType, SupportCard: card, Amount: reward.quantity), card);
            case eRewardTypes.Buff:
                eBuffs buff = reward.buff != eBuffs.NONE ? reward.buff : DrawBuff(status, stats);
                return Give(new(reward.rewardType, Buff: buff, Amount: reward.quantity), buff);
            case eRewardTypes.SynergyPack:
                return GiveSynergy(reward.synergyPack, reward.quantity);
            case eRewardTypes.Pack:
                return GivePack(reward);
            default:
                return null;
        }
    }

    static OrderResult? Give(Gift gift, object what)
    {
        if (!gift.Give(eProcessType.FREE))
            return null;

        return new("REWARD", $"{gift.Kind}", $"{what}");
    }

    static OrderResult? GiveSynergy(ePassiveSkills synergy, int quantity)
    {
        if (synergy.Info?.robotList is not { Count: > 0 } robots)
            return null;

        robots.ForEach(robot => new Gift(eRewardTypes.RobotCard, Robot: robot, Amount: quantity).Give(eProcessType.FREE));
        return new("REWARD", nameof(eRewardTypes.SynergyPack), $"{synergy}");
    }

    /// <summary>A crate is drawn once; its contents are given as often as ordered.</summary>
    static OrderResult? GivePack(QuestRewardData reward)
    {
        if (ContentsOf(reward) is not { m_objPackContentsList.Count: > 0 } contents)
            return null;

        for (int i = 0; i < Math.Min(reward.quantity, MostPacks); i++)
            contents.Give(eProcessType.FREE);
        return new("REWARD", nameof(eRewardTypes.Pack), $"{reward.pack}");
    }

    static StructPackInfo? ContentsOf(QuestRewardData reward)
    {
        if (reward.pack == ePackCardID.None)
            return null;
        if (!GachaSystem.IsCrate(reward.pack))
            return GachaSystem.Instance.Bundles.GetValueOrDefault(reward.pack);

        return reward.gacha_pack_pch_type == ePurchaseType.NONE ? null : GachaSystem.Instance.Draw(reward.pack, reward.gacha_pack_pch_type);
    }


    // cards that are random, or for the player's strongest or weakest robot

    /// <summary>One of the robots: any, or that with the smallest or largest sum of armour and power.</summary>
    public static eRobotCardName GetRobotWTRStats(eRobotCardStats stats, List<eRobotCardName>? robotList, bool bIsOwned) =>
        Choose(robotList, stats, eRobotCardName.none,
            robot => (bIsOwned ? robot.Card?.CurrentAPS.Stats : robot.Info.Stats) ?? 0);

    /// <summary>Draws a buff: any, or the one of which the player has least or most.</summary>
    public static eBuffs GetBuffWTRQuantity(eRobotCardStats stats, List<eBuffs>? buffList) =>
        Choose(buffList, stats, eBuffs.NONE, buff => buff.Copies);

    static eRobotCardName DrawRobot(eRobotCardTypes grade, eRobotStatus status, eRobotCardStats stats)
    {
        List<eRobotCardName> robots = RobotCatalogue.Instance.Of(grade);
        List<eRobotCardName> owned = robots.FindAll(robot => robot.IsOwned);
        List<eRobotCardName> promoted = owned.FindAll(robot => robot.Card?.RobotRank > eRobotRanks.Normal);
        List<eRobotCardName> candidates = status switch
        {
            eRobotStatus.owned => owned,
            eRobotStatus.promoted => promoted.Count > 0 ? promoted : owned,
            eRobotStatus.unowned => [.. robots.Except(owned)],
            _ => [],
        };
        if (status == eRobotStatus.None)
            return eRobotCardName.none;
        if (candidates.Count == 0)
            return Choose(robots, eRobotCardStats.Any, eRobotCardName.none, _ => 0);
        return GetRobotWTRStats(stats, candidates, bIsOwned: status != eRobotStatus.unowned);
    }

    static eBuffs DrawBuff(eRobotStatus status, eRobotCardStats stats)
    {
        List<eBuffs> buffs = [.. BuffSystem.Cards];
        List<eBuffs> candidates = status switch
        {
            eRobotStatus.owned => buffs.FindAll(buff => buff.Copies > 0),
            eRobotStatus.unowned => buffs.FindAll(buff => buff.Copies == 0),
            _ => [],
        };
        if (status is eRobotStatus.None or eRobotStatus.promoted)
            return eBuffs.NONE;
        if (candidates.Count == 0)
            return Choose(buffs, eRobotCardStats.Any, eBuffs.NONE, _ => 0);
        return GetBuffWTRQuantity(status == eRobotStatus.unowned ? eRobotCardStats.Any : stats, candidates);
    }

    static eSupportCardID DrawSupportCard(eRobotCardName robot, eSupportCardType kind) =>
        robot.SupportCard(kind == eSupportCardType.any ? Choose([eSupportCardType.Damage, eSupportCardType.Health, eSupportCardType.Battery_Regeneration], eRobotCardStats.Any, kind, _ => 0) : kind);

    /// <summary>The first of several equal ones.</summary>
    static T Choose<T>(List<T>? things, eRobotCardStats stats, T none, Func<T, float> worth)
    {
        if (things is not { Count: > 0 })
            return none;

        return stats switch
        {
            eRobotCardStats.Any => things[App.Current.Random.Next(things.Count)],
            eRobotCardStats.Min => things.MinBy(worth)!,
            eRobotCardStats.Max => things.MaxBy(worth)!,
            _ => none,
        };
    }
}

/// <summary>Whether the player has a robot.</summary>
public enum eRobotStatus { None = -1, owned, unowned, promoted, any }

/// <summary>How a robot is chosen for a gift.</summary>
public enum eRobotCardStats { None = -1, Min, Max, Any }
