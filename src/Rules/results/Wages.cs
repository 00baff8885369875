namespace Clankdown.Rules;

/// <summary>What a fight pays, in coins and experience.</summary>
public static class Wages
{
    static GameCalculation Balance => GameCalculation.Instance;

    /// <summary>The experience that a robot of this level gains.</summary>
    public static float Experience(ChosenFight fight, int level, bool isWon)
    {
        CFight? challenge = fight.Info as CFight;
        List<LevelBasedXp> levels = challenge?.Challenge.m_ListLevelBasedXpInfo ?? fight.Place.WorksInfo.m_ListLevelBasedXpInfo;
        float factor = levels.FindLast(row => row.levelUpTo <= level)?.xpMulFac ?? 0;
        StructFightInfo info = challenge ?? fight.Place.FightInfo;
        float share = isWon ? 1 : Balance.Number("lost_fight_xp");
        return Math.Min(share * (factor * info.m_iMaxXPGainInFight), Balance.Number("most_xp"));
    }

    public static int Coins(ChosenFight fight, bool isWon)
    {
        if (fight.Info is CFight challenge)
            return isWon ? challenge.m_iCoinsGain : (int)Balance.Number("lost_challenge_coins");

        float share = isWon ? 1 : Balance.Number("lost_fight_coins");
        float factor = fight.IsNewest ? 1 : OldWorksFactor(fight.Place.Works);
        return (int)(share * factor * fight.Place.FightInfo.m_iCoinsGain);
    }

    /// <summary>The sum that all fights of a ladder pay, with its bonus unless that was paid.</summary>
    public static int CoinsOfLadder(CareerPlace ladder)
    {
        StructLadderInfo info = ladder.LadderInfo;
        return (int)(OldWorksFactor(ladder.Works) * info.CoinsOfFights) + (Prefs.Has(BonusKey(ladder)) ? 0 : info.m_iBonousCoins);
    }

    /// <summary>What a win would pay now.</summary>
    public static int CoinsOfWin(ChosenFight fight) => Coins(fight, isWon: true) + OpenBonus(fight);

    /// <summary>The bonus of a ladder, which is paid once: this marks it as paid.</summary>
    public static int TakeBonus(ChosenFight fight, bool isWon)
    {
        int bonus = isWon ? OpenBonus(fight) : 0;
        if (bonus > 0)
            Prefs.Set(BonusKey(fight.Place), 1);
        return bonus;
    }

    /// <summary>The bonus that a win would bring: only the last fight of a ladder has one.</summary>
    static int OpenBonus(ChosenFight fight)
    {
        bool endsLadder = fight.Info is not CFight && fight.Place.EndsLadder;
        return endsLadder && !Prefs.Has(BonusKey(fight.Place)) ? fight.Place.LadderInfo.m_iBonousCoins : 0;
    }

    /// <summary>A works pays more for each newer one that the player has reached.</summary>
    static float OldWorksFactor(int works) => 1 + Balance.Number("old_works_coins") * Math.Max(0, Career.Reached.Works - works);

    static string BonusKey(CareerPlace ladder) => $"completedTier{ladder.Works}_Ladder_{ladder.Ladder}";
}
