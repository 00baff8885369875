namespace Clankdown.Compatibility;

/// <summary>The reward of an older task, parcel or notification. Today, a <see cref="Gift"/> says it all.</summary>
public sealed class QuestRewardData
{
    public eRewardTypes rewardType;
    public int quantity;

    /// <summary>The grade, if no card is named.</summary>
    public eRobotCardTypes cardType = eRobotCardTypes.none;
    public eSupportCardType sptCardType = eSupportCardType.None;
    public eRobotCardName robotCard = eRobotCardName.none;
    public eSupportCardID supportCard = eSupportCardID.None;
    public ePassiveSkills synergyPack = ePassiveSkills.None;
    public ePackCardID pack = ePackCardID.None;
    public eBuffs buff = eBuffs.NONE;

    /// <summary>The currency for which a crate would have been bought.</summary>
    public ePurchaseType gacha_pack_pch_type = ePurchaseType.NONE;

    /// <param name="card">Its name; empty for money.</param>
    public static QuestRewardData Of(eRewardTypes kind, int quantity, string card)
    {
        QuestRewardData reward = new() { rewardType = kind, quantity = quantity };
        reward.Name(card);
        return reward;
    }

    /// <summary>Reads the text of a reward; null if it is not one.</summary>
    public static QuestRewardData? Read(string text) => JsonValues.Decode(text)?.PartOf("REWARD") is { } values ? Read(values) : null;

    /// <summary>Null if a kind is unknown or the quantity is no number. Names that are too short count as missing.</summary>
    public static QuestRewardData? Read(IReadOnlyDictionary<string, object?> values)
    {
        QuestRewardData reward = new();
        string quantity = values.TextOf("qty");
        if (!values.TryRead("rwd", eRewardTypes.None, out reward.rewardType) || !values.TryRead("spt", eSupportCardType.None, out reward.sptCardType))
            return null;
        if (quantity != "" && !int.TryParse(quantity, out reward.quantity))
            return null;

        string type = values.TextOf("type"), card = values.TextOf("card");
        if (reward.rewardType == eRewardTypes.Pack)
            reward.gacha_pack_pch_type = Named(type, ePurchaseType.NONE);
        else
            reward.cardType = Named(type, eRobotCardTypes.none);
        reward.Name(card);
        return reward;
    }

    /// <summary>Which thing it is; of money there is only one kind.</summary>
    void Name(string card)
    {
        switch (rewardType)
        {
            case eRewardTypes.RobotCard:
                robotCard = Named(card, robotCard);
                break;
            case eRewardTypes.SupportCard:
                supportCard = Named(card, supportCard);
                break;
            case eRewardTypes.SynergyPack:
                synergyPack = Named(card, synergyPack);
                break;
            case eRewardTypes.Pack:
                pack = Named(card, pack);
                break;
            case eRewardTypes.Buff:
                buff = Named(card, buff);
                break;
        }
    }

    static T Named<T>(string text, T absent) where T : struct, Enum => text.Length > 1 ? Strings.FindMember<T>(text) ?? absent : absent;
}
