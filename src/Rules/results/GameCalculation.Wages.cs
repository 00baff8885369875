namespace Clankdown.Rules;

/// <content>What a fight pays, in coins and experience.</content>
public sealed partial class GameCalculation
{
    const int ChallengeConsolation = 100;
    const float MorePerWorks = 0.2f;        // an old works pays this much more for each newer one that the player has reached

    public float GetXpGainedForFight(int currentLevel, bool bGameWon) =>
        XpGained(Career.Playing.WorksInfo.m_ListLevelBasedXpInfo, Career.Playing.FightInfo, currentLevel, bGameWon);

    public float GetXpGainedForChallengedFight(int currentLevel, bool bGameWon) =>
        XpGained(Categories.Instance.GetActiveChallengeData()?.m_ListLevelBasedXpInfo,
            Categories.Instance.GetChallengeCurrentFightData()?.m_FightInfo, currentLevel, bGameWon);

    public int GetCoinsEarnedForFight(bool bFightWon) =>
        (int)((bFightWon ? 1 : gameLoseCoinsMulFac) * WorthAt(Career.Playing.Works) * Career.Playing.FightInfo.m_iCoinsGain);

    public int GetCoinsEarnedForChallengeFight(bool bFightWon) =>
        bFightWon ? Categories.Instance.GetChallengeCurrentFightData()?.m_FightInfo.m_iCoinsGain ?? 0 : ChallengeConsolation;

    /// <summary>The sum that all fights of a ladder pay, with its bonus unless that was paid.</summary>
    public int CoinsOfLadder(CareerPlace ladder)
    {
        int bonus = ladder.LadderInfo.m_iBonousCoins;
        int fights = TotalLadderReward.Instance.m_TotalTierRewardData[ladder.Works].m_SilverCoinsQty[ladder.Ladder] - bonus;
        return (int)(WorthAt(ladder.Works) * fights) + (Prefs.Has(BonusKey(ladder)) ? 0 : bonus);
    }

    /// <summary>What a win would pay now.</summary>
    public int CoinsOfWin => GetCoinsEarnedForFight(true) + OpenBonus;

    /// <summary>The bonus of a ladder, which is paid once: this marks it as paid.</summary>
    public int GetBonousCoinsEarnedForLadder(bool bFightWon)
    {
        int bonus = bFightWon ? OpenBonus : 0;
        if (bonus > 0)
            Prefs.Set(BonusKey(Career.Playing), 1);
        return bonus;
    }

    float XpGained(List<LevelBasedXp>? levels, StructFightInfo? fight, int level, bool won)
    {
        float factor = levels?.FindLast(row => row.levelUpTo <= level)?.xpMulFac ?? 0;
        return Math.Min((won ? 1 : gameLoseXpMulFac) * (factor * (fight?.m_iMaxXPGainInFight ?? 0)), maxXpLimit);
    }

    static float WorthAt(int tier) => 1 + MorePerWorks * Math.Max(0, Career.Reached.Works - tier);

    static string BonusKey(CareerPlace ladder) => $"completedTier{ladder.Works}_Ladder_{ladder.Ladder}";

    /// <summary>The bonus that the current fight would bring: only the last fight of a ladder has one.</summary>
    static int OpenBonus => Career.Playing.EndsLadder && !Prefs.Has(BonusKey(Career.Playing)) ? Career.Playing.LadderInfo.m_iBonousCoins : 0;
}
