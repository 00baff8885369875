namespace Clankdown.Game;

/// <content>Rewards. What is granted is saved as one.</content>
public static partial class Orders
{
    /// <summary>More of one card are not counted anyway.</summary>
    const int MostPacks = byte.MaxValue;

    static PlayerGameData Saved => PlayerGameData.Instance;

    static bool Grant(IReadOnlyDictionary<string, object?> values)
    {
        if (QuestRewardData.Read(values) is not { } reward || !values.TryRead("status", eRobotStatus.None, out eRobotStatus status)
            || !values.TryRead("stats", eRobotCardStats.None, out eRobotCardStats stats))
            return false;

        if (reward.cardType == eRobotCardTypes.none)
            reward.cardType = eRobotCardTypes.bronze;
        using IDisposable one = Prefs.Together();
        return reward.rewardType switch
        {
            eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => Tell("REWARD", $"{reward.rewardType}", reward.quantity.ToString(Globals.ci))
                && reward.quantity > 0 && new Gift(reward.rewardType, Amount: reward.quantity).Give(eProcessType.FREE),
            _ when reward.quantity < 1 => false,
            eRewardTypes.RobotCard when (reward.robotCard != eRobotCardName.none ? reward.robotCard : DrawRobot(reward.cardType, status, stats)) is var robot =>
                Give(new(reward.rewardType, Robot: robot, Amount: reward.quantity), robot),
            eRewardTypes.SupportCard when (reward.supportCard != eSupportCardID.None ? reward.supportCard
                : DrawSupportCard(DrawRobot(reward.cardType, status, stats), reward.sptCardType)) is var card =>
                Give(new(reward.rewardType, SupportCard: card, Amount: reward.quantity), card),
            eRewardTypes.Buff when (reward.buff != eBuffs.NONE ? reward.buff : DrawBuff(status, stats)) is var buff =>
                Give(new(reward.rewardType, Buff: buff, Amount: reward.quantity), buff),
            eRewardTypes.SynergyPack => GiveSynergy(reward.synergyPack, reward.quantity),
            eRewardTypes.Pack => GivePack(reward),
            _ => false,
        };
    }

    static bool Give(Gift gift, object what)
    {
        if (!gift.Give(eProcessType.FREE))
            return false;
        return Tell("REWARD", $"{gift.Kind}", $"{what}");
    }

    static bool GiveSynergy(ePassiveSkills synergy, int quantity)
    {
        if (PassiveSkills.Instance.GetSkillInfo(synergy)?.robotList is not { } robots)
            return false;
        robots.ForEach(robot => new Gift(eRewardTypes.RobotCard, Robot: robot, Amount: quantity).Give(eProcessType.FREE));
        return Tell("REWARD", nameof(eRewardTypes.SynergyPack), $"{synergy}");
    }

    /// <summary>A crate is drawn once; what was in it comes as often as it is given.</summary>
    static bool GivePack(QuestRewardData reward)
    {
        if (ContentsOf(reward) is not { m_objPackContentsList.Count: > 0 } contents)
            return false;
        for (int i = 0; i < Math.Min(reward.quantity, MostPacks); i++)
            Till.Grant(contents.m_objPackContentsList, eProcessType.FREE);
        return Tell("REWARD", nameof(eRewardTypes.Pack), $"{reward.pack}");
    }

    static StructPackInfo? ContentsOf(QuestRewardData reward)
    {
        if (reward.pack == ePackCardID.None)
            return null;
        if (!GachaSystem.IsCrate(reward.pack))
            return GameProgressionController.Instance.GetPackCardBasicInfo(reward.pack);
        return reward.gacha_pack_pch_type == ePurchaseType.NONE ? null : GachaSystem.Instance.GetGachaItems((int)reward.pack, (int)reward.gacha_pack_pch_type);
    }
}
