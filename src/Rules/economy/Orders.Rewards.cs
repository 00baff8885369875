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
            eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => Credit(reward.rewardType, reward.quantity),
            _ when reward.quantity < 1 => false,
            eRewardTypes.RobotCard => GiveRobot(reward.robotCard != eRobotCardName.none ? reward.robotCard : DrawRobot(reward.cardType, status, stats), reward.quantity),
            eRewardTypes.SupportCard => GiveSupportCard(reward.supportCard != eSupportCardID.None ? reward.supportCard
                : DrawSupportCard(DrawRobot(reward.cardType, status, stats), reward.sptCardType), reward.quantity),
            eRewardTypes.Buff => GiveBuff(reward.buff != eBuffs.NONE ? reward.buff : DrawBuff(status, stats), reward.quantity),
            eRewardTypes.SynergyPack => GiveSynergy(reward.synergyPack, reward.quantity),
            eRewardTypes.Pack => GivePack(reward),
            _ => false,
        };
    }

    static bool Credit(eRewardTypes kind, int quantity)
    {
        Tell("REWARD", $"{kind}", quantity.ToString(Globals.ci));
        if (quantity < 1)
            return false;
        if (kind == eRewardTypes.EnergyCard)
            Saved.m_Wallet.IncreaseEnergyUnitsByValue(quantity, eProcessType.FREE);
        else
            Saved.m_Wallet.IncreaseCoinsByValue(quantity, kind == eRewardTypes.GoldPoint ? ePurchaseType.GOLD_POINTS : ePurchaseType.DIGI_POINTS, eProcessType.FREE);
        return true;
    }

    static bool GiveRobot(eRobotCardName robot, int quantity)
    {
        if (robot == eRobotCardName.none)
            return false;
        Saved.IncreaseRobotCardByValue(robot, quantity);
        return Tell("REWARD", nameof(eRewardTypes.RobotCard), $"{robot}");
    }

    static bool GiveSupportCard(eSupportCardID card, int quantity)
    {
        if (card == eSupportCardID.None)
            return false;
        Saved.IncreaseSupportCardByValue(card, quantity);
        return Tell("REWARD", nameof(eRewardTypes.SupportCard), $"{card}");
    }

    static bool GiveBuff(eBuffs buff, int quantity)
    {
        if (buff == eBuffs.NONE)
            return false;
        Saved.IncreaseBuffCardByValue(buff, quantity);
        return Tell("REWARD", nameof(eRewardTypes.Buff), $"{buff}");
    }

    static bool GiveSynergy(ePassiveSkills synergy, int quantity)
    {
        if (PassiveSkills.Instance.GetSkillInfo(synergy)?.robotList is not { } robots)
            return false;
        robots.ForEach(robot => Saved.IncreaseRobotCardByValue(robot, quantity));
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
