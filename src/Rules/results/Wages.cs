namespace Clankdown.Rules;

/// <summary>What a fight is worth, in coins and experience, by the balance of the game.</summary>
public static class Wages
{
    const int ChallengeConsolation = 100;

    static GameProgressionController Career => GameProgressionController.Instance;

    extension(GameCalculation balance)
    {
        public float GetXpGainedForFight(int currentLevel, bool bGameWon) =>
            balance.XpGained(Career.GetCurrentTierData().m_ListLevelBasedXpInfo, Career.GetCurrentFightData(), currentLevel, bGameWon);

        public float GetXpGainedForChallengedFight(int currentLevel, bool bGameWon) =>
            balance.XpGained(Categories.Instance.GetActiveChallengeData()?.m_ListLevelBasedXpInfo,
                Categories.Instance.GetChallengeCurrentFightData()?.m_FightInfo, currentLevel, bGameWon);

        public int GetCoinsEarnedForFight(bool bFightWon) =>
            (int)((bFightWon ? 1 : balance.gameLoseCoinsMulFac) * Career.GetCurrentFightData().m_iCoinsGain);

        public int GetCoinsEarnedForChallengeFight(bool bFightWon) =>
            bFightWon ? Categories.Instance.GetChallengeCurrentFightData()?.m_FightInfo.m_iCoinsGain ?? 0 : ChallengeConsolation;

        /// <summary>What a win would pay now.</summary>
        public int CoinsOfWin => balance.GetCoinsEarnedForFight(true) + OpenBonus;

        /// <summary>The bonus of a ladder, which is paid once: asking for it marks it as paid.</summary>
        public int GetBonousCoinsEarnedForLadder(bool bFightWon)
        {
            int bonus = bFightWon ? OpenBonus : 0;
            if (bonus > 0)
                Prefs.Set(BonusKey, 1);
            return bonus;
        }

        float XpGained(List<LevelBasedXp>? levels, StructFightInfo? fight, int level, bool won)
        {
            float factor = levels?.FindLast(row => row.levelUpTo <= level)?.xpMulFac ?? 0;
            return Math.Min((won ? 1 : balance.gameLoseXpMulFac) * (factor * (fight?.m_iMaxXPGainInFight ?? 0)), balance.maxXpLimit);
        }
    }

    static string BonusKey => $"completedTier{PlayerGameData.Instance.m_PlayingTier}_Ladder_{PlayerGameData.Instance.m_PlayingLadder}";

    /// <summary>The last fight of a ladder brings its bonus.</summary>
    static int OpenBonus => Career.GetCurrentLaddetData() is { m_iNoOfFights: > 0 } ladder
        && PlayerGameData.Instance.m_CurrentFight >= ladder.m_iNoOfFights - 1 && !Prefs.Has(BonusKey)
        ? ladder.m_iBonousCoins : 0;
}
