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

    /// <summary>Whether this fight of the tutorial has paid: each does so only once.</summary>
    public static bool HasPaidLesson
    {
        get => PaidLessonKey is { } key && Prefs.GetInt(key) == 1;
        set
        {
            if (PaidLessonKey is { } key)
                Prefs.Set(key, value ? 1 : 0);
        }
    }

    /// <summary>Where that is saved; null in all other fights.</summary>
    static string? PaidLessonKey => !ChosenFight.Now.IsLesson ? null : ChosenFight.Now.Place.Fight switch
    {
        0 => "FTUEFirstFightOver",
        1 => "FTUESecondFightOver",
        2 => "FTUEThirdFightOver",
        _ => null,
    };

    void PayDigiPoints()
    {
        bonousDigiCoinsEarned = Wages.TakeBonus(IsWon);
        digiCoinsEarned = Wages.Coins(IsWon) + bonousDigiCoinsEarned;
        if (ChosenFight.CoinsOfReel > 0 && CFight.Chosen == null)
        {
            digiCoinsEarned = (int)(ChosenFight.CoinsOfReel * digiCoinsEarned);
            ChosenFight.CoinsOfReel = 0;
        }
        if (HasPaidLesson)
            digiCoinsEarned = 0;
        HasPaidLesson = true;
        Pay(digiCoinsEarned);
        boostCoins = (int)(SupportCardInfo.Instance.BonusOf(eSupportCardType.coins) * digiCoinsEarned);
        Pay(boostCoins);
        XPboostPercent = (int)MathF.Ceiling(SupportCardInfo.Instance.BonusOf(eSupportCardType.XP) * 100);

        static void Pay(int coins) => new Gift(eRewardTypes.DigiPoint, Amount: coins).Give(eProcessType.GRINDED);
    }
}
