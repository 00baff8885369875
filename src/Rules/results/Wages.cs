namespace Clankdown.Game;

/// <summary>What a fight is worth, in coins and experience, by the balance of the game.</summary>
public static class Wages
{
    const int ChallengeConsolation = 100;
    const float Half = 0.5f;

    static GameProgressionController Career => GameProgressionController.Instance;

    extension(GameCalculation balance)
    {
        public float GetXpGainedForFight(int currentLevel, bool bGameWon) =>
            balance.XpGained(Career.GetCurrentTierData().m_ListLevelBasedXpInfo, Career.GetCurrentFightData(), currentLevel, bGameWon);

        public float GetXpGainedForChallengedFight(int currentLevel, bool bGameWon) =>
            balance.XpGained(Categories.Instance.GetActiveChallengeData()?.m_ListLevelBasedXpInfo, Categories.Instance.GetChallengeCurrentFightData()?.m_FightInfo, currentLevel, bGameWon);

        public int GetCoinsEarnedForFight(bool bFightWon) => (int)((bFightWon ? 1 : Consoled(balance.gameLoseCoinsMulFac)) * Career.GetCurrentFightData().m_iCoinsGain);

        public int GetCoinsEarnedForChallengeFight(bool bFightWon) =>
            bFightWon ? Categories.Instance.GetChallengeCurrentFightData()?.m_FightInfo.m_iCoinsGain ?? 0 : ChallengeConsolation;

        /// <summary>The bonus of a ladder, which is paid once: asking for it marks it as paid.</summary>
        public int GetBonousCoinsEarnedForLadder(bool bFightWon)
        {
            PlayerGameData game = PlayerGameData.Instance;
            StructLadderInfo ladder = Career.GetCurrentLaddetData();
            if (ladder.m_iNoOfFights == 0 || game.m_CurrentFight < ladder.m_iNoOfFights - 1)
                return 0;

            string paid = $"completedTier{game.m_PlayingTier}_Ladder_{game.m_PlayingLadder}";
            if (!bFightWon || Prefs.Has(paid))
                return 0;

            Prefs.Set(paid, 1);
            return ladder.m_iBonousCoins;
        }

        float XpGained(List<LevelBasedXp>? levels, StructFightInfo? fight, int level, bool won)
        {
            float factor = levels?.FindLast(row => row.levelUpTo <= level)?.xpMulFac ?? 0;
            return Math.Min((won ? 1 : Consoled(balance.gameLoseXpMulFac)) * (factor * (fight?.m_iMaxXPGainInFight ?? 0)), balance.maxXpLimit);
        }
    }

    /// <summary>The share that a lost fight pays: all of it once half of the rivals' health is gone. Whoever lies down at the bell gets nothing.</summary>
    static float Consoled(float share) => share * Math.Min(1, FightAnalysisData.Instance.ShareTaken / Half);
}
