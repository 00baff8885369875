namespace Clankdown.Game;

/// <summary>Shows rewards as cards.</summary>
static class RewardCards
{
    /// <summary>Creates the card that shows the reward.</summary>
    public static Node? MakeCard(this Gift gift, Node parent) => Make(gift, parent, eCardType.POPUP);

    /// <summary>Creates a card that cannot be pressed.</summary>
    public static Node? GetRewardGO(this CReward reward, Node parent)
    {
        Node? card = Make(reward.Gift, parent, eCardType.Basic);
        foreach (HitBox box in card?.All<HitBox>(off: true) ?? [])
            box.Size = default;
        return card;
    }

    static Node? Make(Gift gift, Node parent, eCardType robotCard) => gift.Kind switch
    {
        eRewardTypes.RobotCard => CardMaker.BasicRobotCard(gift.Robot, parent, robotCard)?.Node,
        eRewardTypes.SupportCard => CardMaker.SupportCard(gift.SupportCard, parent, eCardType.FIGHT_REWARD)?.Node,
        eRewardTypes.Buff => CardMaker.BuffCard(gift.Buff, parent, eCardType.POPUP)?.Node,
        eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => PointsCard.Make(gift.Kind, gift.Amount, parent),
        _ => null,
    };
}
