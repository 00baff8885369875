namespace Clankdown.Rules;

/// <summary>What a fight pays, in coins and experience.</summary>
public static class Wages
{
    static GameCalculation Balance => GameCalculation.Instance;
    static CareerPlace Place => ChosenFight.Now.Place;

    /// <summary>The experience that a robot of this level gains in the chosen fight.</summary>
    public static float Experience(int level, bool isWon)
    {
        CFight? challenge = CFight.Chosen;
        List<LevelBasedXp> levels = challenge?.Challenge.m_ListLevelBasedXpInfo ?? Place.WorksInfo.m_ListLevelBasedXpInfo;
        float factor = levels.FindLast(row => row.levelUpTo <= level)?.xpMulFac ?? 0;
        return Math.Min((isWon ? 1 : Balance.Number("lost_fight_xp")) * (factor * (challenge ?? Place.FightInfo).m_iMaxXPGainInFight), Balance.Number("most_xp"));
    }

    public static int Coins(bool isWon)
    {
        if (CFight.Chosen is { } challenge)
            return isWon ? challenge.m_iCoinsGain : (int)Balance.Number("lost_challenge_coins");

        return (int)((isWon ? 1 : Balance.Number("lost_fight_coins")) * (ChosenFight.Now.IsNewest ? 1 : WorthAt(Place.Works)) * Place.FightInfo.m_iCoinsGain);
    }

    /// <summary>The sum that all fights of a ladder pay, with its bonus unless that was paid.</summary>
    public static int CoinsOfLadder(CareerPlace ladder)
    {
        int bonus = ladder.LadderInfo.m_iBonousCoins;
        int fights = TotalLadderReward.Instance.m_TotalTierRewardData[ladder.Works].m_SilverCoinsQty[ladder.Ladder] - bonus;
        return (int)(WorthAt(ladder.Works) * fights) + (Prefs.Has(BonusKey(ladder)) ? 0 : bonus);
    }

    /// <summary>What a win would pay now.</summary>
    public static int CoinsOfWin => Coins(isWon: true) + OpenBonus;

    /// <summary>The bonus of a ladder, which is paid once: this marks it as paid.</summary>
    public static int TakeBonus(bool isWon)
    {
        int bonus = isWon ? OpenBonus : 0;
        if (bonus > 0)
            Prefs.Set(BonusKey(Place), 1);
        return bonus;
    }

    /// <summary>The bonus that the chosen fight would bring: only the last fight of a ladder has one.</summary>
    static int OpenBonus => CFight.Chosen == null && Place.EndsLadder && !Prefs.Has(BonusKey(Place)) ? Place.LadderInfo.m_iBonousCoins : 0;

    static float WorthAt(int works) => 1 + Balance.Number("old_works_coins") * Math.Max(0, Career.Reached.Works - works);

    static string BonusKey(CareerPlace ladder) => $"completedTier{ladder.Works}_Ladder_{ladder.Ladder}";
}
