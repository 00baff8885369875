namespace Clankdown.Game;

/// <summary>Shows rewards as cards.</summary>
static class RewardCards
{
    /// <summary>Creates the card that shows the reward. Only robots can be reached with the arrow keys, which scroll a long row to them.</summary>
    public static Node? MakeCard(this Gift gift, Node parent) => gift.Kind switch
    {
        eRewardTypes.RobotCard => CardMaker.RobotCard(RobotFace.Plain(gift.Robot), parent)?.Node,
        eRewardTypes.SupportCard => CardMaker.SupportCard(gift.SupportCard, parent).Untouchable()?.Node,
        eRewardTypes.Buff => CardMaker.BuffCard(gift.Buff, parent).Untouchable()?.Node,
        eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => PointsCard.Make(gift.Kind, gift.Amount, parent),
        _ => null,
    };
}
