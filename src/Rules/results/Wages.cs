namespace Clankdown.Rules;

/// <summary>What a fight pays, in coins and experience.</summary>
public static class Wages
{
    const int ChallengeConsolation = 100;
    const float MorePerWorks = 0.2f;        // an old works pays this much more for each newer one that the player has reached

    static GameCalculation Balance => GameCalculation.Instance;
    static CareerPlace Place => ChosenFight.Now.Place;

    /// <summary>The experience that a robot of this level gains in the chosen fight of the career.</summary>
    public static float Experience(int level, bool isWon) => Experience(Place.WorksInfo.m_ListLevelBasedXpInfo, Place.FightInfo, level, isWon);

    public static float ExperienceOfChallenge(int level, bool isWon) =>
        Experience(Categories.Instance.GetActiveChallengeData()?.m_ListLevelBasedXpInfo, Categories.Instance.GetChallengeCurrentFightData()?.m_FightInfo, level, isWon);

    public static int Coins(bool isWon) =>
        (int)((isWon ? 1 : Balance.gameLoseCoinsMulFac) * (ChosenFight.Now.IsNewest ? 1 : WorthAt(Place.Works)) * Place.FightInfo.m_iCoinsGain);

    public static int CoinsOfChallenge(bool isWon) =>
        isWon ? Categories.Instance.GetChallengeCurrentFightData()?.m_FightInfo.m_iCoinsGain ?? 0 : ChallengeConsolation;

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
    static int OpenBonus => Place.EndsLadder && !Prefs.Has(BonusKey(Place)) ? Place.LadderInfo.m_iBonousCoins : 0;

    static float Experience(List<LevelBasedXp>? levels, StructFightInfo? fight, int level, bool isWon)
    {
        float factor = levels?.FindLast(row => row.levelUpTo <= level)?.xpMulFac ?? 0;
        return Math.Min((isWon ? 1 : Balance.gameLoseXpMulFac) * (factor * (fight?.m_iMaxXPGainInFight ?? 0)), Balance.maxXpLimit);
    }

    static float WorthAt(int works) => 1 + MorePerWorks * Math.Max(0, Career.Reached.Works - works);

    static string BonusKey(CareerPlace ladder) => $"completedTier{ladder.Works}_Ladder_{ladder.Ladder}";
}
