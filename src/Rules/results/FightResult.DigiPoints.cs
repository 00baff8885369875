namespace Clankdown.Rules;

/// <content>Wages.</content>
public sealed partial class FightResult
{
    /// <summary>The balances before.</summary>
    public int previousDigiPoints = PlayerGameData.Instance.m_Wallet.DigiPoint, previousGoldPoints = PlayerGameData.Instance.m_Wallet.GoldPoint;

    /// <summary>Digi points for the fight, all extras but that of support cards included.</summary>
    public int digiCoinsEarned;

    /// <summary>The part of them that is for the ladder.</summary>
    public int bonousDigiCoinsEarned;

    /// <summary>What support cards add.</summary>
    public int boostCoins;

    /// <summary>What support cards add to the experience, in percent.</summary>
    public int XPboostPercent;

    static bool IsLesson => Globals.IsFTUEActive && PlayerGameData.Instance.m_PlayingTier == 0;

    /// <summary>A fight of the tutorial pays once.</summary>
    public static bool IsMatchedReplayedInFTUE() => IsLesson && Career.CurrentFightNumber switch
    {
        0 => Globals.FTUEFirstFightOver,
        1 => Globals.FTUESecondFightOver,
        2 => Globals.FTUEThirdFightOver,
        _ => 0,
    } == 1;

    public static void FtueMatchedGridCoinsClaimed()
    {
        if (!IsLesson)
            return;

        switch (Career.CurrentFightNumber)
        {
            case 0:
                Globals.FTUEFirstFightOver = 1;
                break;
            case 1:
                Globals.FTUESecondFightOver = 1;
                break;
            case 2:
                Globals.FTUEThirdFightOver = 1;
                break;
        }
    }

    void PayDigiPoints(bool withAdvert)
    {
        bonousDigiCoinsEarned = GameCalculation.Instance.GetBonousCoinsEarnedForLadder(bGameWon);
        digiCoinsEarned = GameCalculation.Instance.GetCoinsEarnedForFight(bGameWon) + bonousDigiCoinsEarned;
        if (withAdvert && Career.m_AdMonetisationCoinBonus > 0)
        {
            digiCoinsEarned = (int)(Career.m_AdMonetisationCoinBonus * digiCoinsEarned);
            Career.m_AdMonetisationCoinBonus = 0;
        }
        if (IsMatchedReplayedInFTUE())
            digiCoinsEarned = 0;
        Credit();
        FtueMatchedGridCoinsClaimed();
    }

    void PayChallenge()
    {
        digiCoinsEarned = GameCalculation.Instance.GetCoinsEarnedForChallengeFight(bGameWon);
        Credit();
    }

    void Credit()
    {
        Pay(digiCoinsEarned);
        boostCoins = (int)(Career.GetGainPercenrtage(eSupportCardType.coins) * digiCoinsEarned);
        Pay(boostCoins);
        XPboostPercent = (int)MathF.Ceiling(Career.GetGainPercenrtage(eSupportCardType.XP) * 100);

        static void Pay(int coins) => new Gift(eRewardTypes.DigiPoint, Amount: coins).Give(eProcessType.GRINDED);
    }
}
