namespace Clankdown.Bot;

/// <summary>Turns the player into an advanced one, who can see most of the game.</summary>
public static class Veteran
{
    const int Copies = 3, Riches = 1_234_567, FifthWorks = 4, LastWorks = 8;

    public static void Become(bool isAtTheEnd = false)
    {
        int tier = isAtTheEnd ? LastWorks : FifthWorks;
        GameInitializer.Initialize();
        PlayerGameData game = Saved.Game;
        StandAt(new(tier, 0), lastWon: tier - 1);
        Explained.RivalsSynergy = Explained.TeamEditor = Explained.BothSynergies = Explained.RivalsSupport = Explained.RivalsOverclocking = true;
        foreach (eRobotCardName robot in RobotCatalogue.Instance.Robots.Keys)
            game.IncreaseRobotCardByValue(robot, Copies);
        foreach (eSupportCardID card in SupportCardInfo.Instance.SupportCardList.Keys)
            game.IncreaseSupportCardByValue(card, Copies);
        foreach (eBuffs buff in BuffSystem.Cards)
            game.IncreaseBuffCardByValue(buff, Copies);
        Saved.Wallet.IncreaseCoinsByValue(Riches, ePurchaseType.DIGI_POINTS, eProcessType.FREE);
        Saved.Wallet.IncreaseCoinsByValue(Riches, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        if (isAtTheEnd)
            Train(tier);
    }

    /// <summary>Moves the career to a fight. Works, ladder and fight are counted from 1; works 10 means that the career is won.</summary>
    public static void GoTo(int tier, int ladder, int fight)
    {
        StandAt(new(Math.Min(tier - 1, LastWorks), ladder - 1, fight - 1), lastWon: tier - 2);
        Saved.Game.SaveToPrefs();
    }

    /// <summary>Marks the rewards of all earlier fights as paid.</summary>
    static void StandAt(CareerPlace place, int lastWon)
    {
        PlayerGameData game = Saved.Game;
        (game.Reached, game.Playing, game.LastWorksWon) = (place, place, lastWon);
        foreach (StructFightReward reward in FightRewardSystem.Instance.m_FightRewardList)
            if (Career.IsFightWon(reward.Place))
                game.m_FightRewards[reward.Number] = true;
    }

    /// <summary>Brings all robots to the highest level, and puts the strongest into the team.</summary>
    static void Train(int tier)
    {
        Explained.IsInboxNew = false;
        foreach (PlayerRobotCardInfo robot in Saved.Game.Robots.Values)
        {
            robot.CurrentLevel = robot.m_iMaxLevel;
            robot.UpdateSpecialPowerLevel();
            robot.SaveToPrefs();
        }
        Errands.Run(tier, hasLost: true);
    }
}
