namespace Clankdown.Rules;

/// <summary>What a card's name alone tells: <c>robot.IsOwned</c>.</summary>
public static class CardFacts
{
    extension(eRobotCardName robot)
    {
        public bool IsOwned => PlayerGameData.Instance.GetRobotCardQuantity(robot) > 0;

        /// <summary>The player's robot, with its level, specials and battery; null if the player lacks it.</summary>
        public PlayerRobotCardInfo? Card => PlayerGameData.Instance.Robots.GetValueOrDefault(robot);
    }

    extension(eSupportCardID card)
    {
        public bool IsOwned => PlayerGameData.Instance.GetSupportCardQuantity(card) > 0;

        /// <summary>What the card does; null if it is not in support_cards.csv.</summary>
        public StructSupportCard? Info => SupportCardInfo.Instance.SupportCardList.GetValueOrDefault(card);
    }
}
