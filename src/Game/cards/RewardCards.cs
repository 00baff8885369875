namespace Clankdown.Game;

/// <summary>What is won, as a card.</summary>
static class RewardCards
{
    /// <summary>Lays it on the table.</summary>
    public static Node? MakeCard(this Gift gift, Node parent) => Make(gift.Kind, gift.Robot, gift.SupportCard, gift.Buff, gift.Amount, parent, eCardType.POPUP);

    /// <summary>A card that only wants to be looked at.</summary>
    public static Node? GetRewardGO(this CReward reward, Node parent)
    {
        Node? card = Make(reward.m_eRewardType, reward.Robot, reward.SupportCard, reward.Buff, reward.Amount, parent, eCardType.Basic);
        foreach (HitBox box in card?.All<HitBox>(off: true) ?? [])
            box.Size = default;
        return card;
    }

    static Node? Make(eRewardTypes kind, eRobotCardName robot, eSupportCardID support, eBuffs buff, int amount, Node parent, eCardType robotCard) => kind switch
    {
        eRewardTypes.RobotCard => Globals.InstantiateBasicRobotCard(robot, parent, robotCard)?.Node,
        eRewardTypes.SupportCard => Globals.InstantiateSuportCard(support, parent, eCardType.FIGHT_REWARD)?.Node,
        eRewardTypes.Buff => Globals.InstantiateBuffCard(buff, parent, eCardType.POPUP)?.Node,
        eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => PointsCard.Make(kind, amount, parent),
        _ => null,
    };
}
