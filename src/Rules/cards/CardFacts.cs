namespace Clankdown.Rules;

/// <summary>What a card's name alone tells: <c>robot.IsOwned</c>.</summary>
public static class CardFacts
{
    extension(eRobotCardName robot)
    {
        /// <summary>How many of it the player has.</summary>
        public int Copies => PlayerGameData.CopiesOf(PlayerGameData.Instance.m_robotCards, (int)robot);
        public bool IsOwned => robot.Copies > 0;

        /// <summary>The player's robot, with its level, specials and battery; null if the player lacks it.</summary>
        public PlayerRobotCardInfo? Card => PlayerGameData.Instance.Robots.GetValueOrDefault(robot);
    }

    extension(eSupportCardID card)
    {
        public int Copies => PlayerGameData.CopiesOf(PlayerGameData.Instance.m_supportCards, (int)card);
        public bool IsOwned => card.Copies > 0;

        /// <summary>What the card does; null if it is not in support_cards.csv.</summary>
        public StructSupportCard? Info => SupportCardInfo.Instance.SupportCardList.GetValueOrDefault(card);
    }

    extension(eBuffs buff)
    {
        public int Copies => PlayerGameData.CopiesOf(PlayerGameData.Instance.m_buffCards, (int)buff);
    }
}
