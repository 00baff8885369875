namespace Clankdown.Rules;

/// <content>Coins and bonuses.</content>
public sealed partial class FightResult
{
    /// <summary>The balances before the fight.</summary>
    public int previousDigiPoints = PlayerGameData.Instance.m_Wallet.DigiPoint, previousGoldPoints = PlayerGameData.Instance.m_Wallet.GoldPoint;

    /// <summary>Digi points for the fight, with all bonuses but that of support cards.</summary>
    public int digiCoinsEarned;

    /// <summary>The ladder's bonus, which is part of them.</summary>
    public int bonousDigiCoinsEarned;

    /// <summary>The bonus of support cards.</summary>
    public int boostCoins;

    /// <summary>The bonus of support cards on experience, in per cent.</summary>
    public int XPboostPercent;

    /// <summary>Whether this is a repeated fight of the tutorial: each pays only once.</summary>
    public static bool IsMatchedReplayedInFTUE() => ThisFight.IsLesson && Career.Playing.Fight switch
    {
        0 => Explained.FTUEFirstFightOver,
        1 => Explained.FTUESecondFightOver,
        2 => Explained.FTUEThirdFightOver,
        _ => 0,
    } == 1;

    public static void FtueMatchedGridCoinsClaimed()
    {
        if (!ThisFight.IsLesson)
            return;

        switch (Career.Playing.Fight)
        {
            case 0:
                Explained.FTUEFirstFightOver = 1;
                break;
            case 1:
                Explained.FTUESecondFightOver = 1;
                break;
            case 2:
                Explained.FTUEThirdFightOver = 1;
                break;
        }
    }

    void PayDigiPoints(bool withAdvert)
    {
        bonousDigiCoinsEarned = Wages.TakeBonus(bGameWon);
        digiCoinsEarned = Wages.Coins(bGameWon) + bonousDigiCoinsEarned;
        if (withAdvert && NextFight.CoinsOfReel > 0)
        {
            digiCoinsEarned = (int)(NextFight.CoinsOfReel * digiCoinsEarned);
            NextFight.CoinsOfReel = 0;
        }
        if (IsMatchedReplayedInFTUE())
            digiCoinsEarned = 0;
        Credit();
        FtueMatchedGridCoinsClaimed();
    }

    void PayChallenge()
    {
        digiCoinsEarned = Wages.CoinsOfChallenge(bGameWon);
        Credit();
    }

    void Credit()
    {
        Pay(digiCoinsEarned);
        boostCoins = (int)(SupportCardInfo.Instance.BonusOf(eSupportCardType.coins) * digiCoinsEarned);
        Pay(boostCoins);
        XPboostPercent = (int)MathF.Ceiling(SupportCardInfo.Instance.BonusOf(eSupportCardType.XP) * 100);

        static void Pay(int coins) => new Gift(eRewardTypes.DigiPoint, Amount: coins).Give(eProcessType.GRINDED);
    }
}
