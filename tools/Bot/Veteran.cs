namespace Clankdown.Bot;

/// <summary>Turns the player into an advanced one, who can see most of the game.</summary>
public static class Veteran
{
    const int Copies = 3, Riches = 1_234_567, FifthWorks = 4, LastWorks = 8;

    public static void Become(bool isAtTheEnd = false)
    {
        int tier = isAtTheEnd ? LastWorks : FifthWorks;
        GameInitializer.Initialize();
        PlayerGameData game = PlayerGameData.Instance;
        (game.m_UnlockedTier, game.m_PlayingTier, game.m_MaxTierCompleted) = (tier, tier, tier - 1);
        game.m_UnlockedLadder = game.m_PlayingLadder = game.m_CurrentFight = game.m_LastFightOfLastUnlockedLaddder = 0;
        Lessons.SynergyAlertShown = Lessons.SynergyAlertShown1 = Lessons.SynergyOPP_Player_AlertShown = Lessons.SupportAlertShown = Lessons.BoostAlertShown = 1;
        CollectBefore(tier, 0, 0);
        for (eRobotCardName robot = 0; (int)robot < game.m_robotCards.Length; robot++)
            if (RobotCatalogue.Instance.Find(robot) != null)
                game.IncreaseRobotCardByValue(robot, Copies);
        foreach (eSupportCardID card in SupportCardInfo.Instance.SupportCardList.Keys)
            game.IncreaseSupportCardByValue(card, Copies);
        foreach (eBuffs buff in Buffs.All)
            game.IncreaseBuffCardByValue(buff, Copies);
        game.m_Wallet.IncreaseCoinsByValue(Riches, ePurchaseType.DIGI_POINTS, eProcessType.FREE);
        game.m_Wallet.IncreaseCoinsByValue(Riches, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        if (isAtTheEnd)
            Train(tier);
    }

    /// <summary>Moves the career to a fight. Works, ladder and fight are counted from 1; works 10 means that the career is won.</summary>
    public static void GoTo(int tier, int ladder, int fight)
    {
        PlayerGameData game = PlayerGameData.Instance;
        int open = Math.Min(tier - 1, LastWorks);
        (game.m_UnlockedTier, game.m_PlayingTier, game.m_MaxTierCompleted) = (open, open, tier - 2);
        (game.m_UnlockedLadder, game.m_PlayingLadder) = (ladder - 1, ladder - 1);
        (game.m_LastFightOfLastUnlockedLaddder, game.m_CurrentFight) = (fight - 1, fight - 1);
        CollectBefore(tier - 1, ladder - 1, fight - 1);
        game.SaveToPrefs();
    }

    /// <summary>Brings all robots to the highest level, and puts the strongest into the team.</summary>
    static void Train(int tier)
    {
        Lessons.IsInboxNew = false;
        foreach (PlayerRobotCardInfo robot in Garage.Instance.Robots.Values)
        {
            robot.CurrentLevel = robot.m_iMaxLevel;
            robot.m_objAPS = GameCalculation.Instance.GetAPS(robot.m_eRobotName, robot.m_iMaxLevel, robot.m_eRobotRank);
            robot.UpdateSpecialPowerLevel();
            robot.SaveToPrefs();
        }
        Errands.Run(tier, hasLost: true);
    }

    /// <summary>Marks the rewards of all earlier fights as paid.</summary>
    static void CollectBefore(int tier, int ladder, int fight)
    {
        foreach (StructFightReward reward in FightRewardSystem.Instance.m_FightRewardList)
            if (((int)reward.m_eTierNumber, (int)reward.m_eLadderNumber, (int)reward.m_eFightNumber).CompareTo((tier, ladder, fight)) < 0)
                PlayerGameData.Instance.m_FightRewards[(int)reward.m_eFightRewardID] = true;
    }
}
