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

    /// <summary>Where it is saved that a fight of the tutorial has paid, as each does so only once; null for all other fights.</summary>
    public static string? LessonKey(ChosenFight fight) => !fight.IsLesson ? null : fight.Place.Fight switch
    {
        0 => "FTUEFirstFightOver",
        1 => "FTUESecondFightOver",
        2 => "FTUEThirdFightOver",
        _ => null,
    };

    void PayDigiPoints()
    {
        bonousDigiCoinsEarned = Wages.TakeBonus(Terms, IsWon);
        digiCoinsEarned = Wages.Coins(Terms, IsWon) + bonousDigiCoinsEarned;
        if (ChosenFight.CoinsOfReel > 0 && Terms.Info is not CFight)
        {
            digiCoinsEarned = (int)(ChosenFight.CoinsOfReel * digiCoinsEarned);
            ChosenFight.CoinsOfReel = 0;
        }
        if (LessonKey(Terms) is { } lesson)
        {
            if (Prefs.GetInt(lesson) == 1)
                digiCoinsEarned = 0;
            Prefs.Set(lesson, 1);
        }
        Pay(digiCoinsEarned);
        boostCoins = (int)(SupportCardInfo.Instance.BonusOf(eSupportCardType.coins) * digiCoinsEarned);
        Pay(boostCoins);
        XPboostPercent = (int)MathF.Ceiling(SupportCardInfo.Instance.BonusOf(eSupportCardType.XP) * 100);

        static void Pay(int coins) => new Gift(eRewardTypes.DigiPoint, Amount: coins).Give(eProcessType.GRINDED);
    }
}
