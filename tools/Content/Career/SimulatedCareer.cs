using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>
/// The career of a player who wins each fight at the first try, and spends what that pays. Nothing is fought: the game's own rules settle each win.
/// </summary>
sealed class SimulatedCareer
{
    const float AchievementGold = 0.7f, AchievementDigi = 0.3f;    // the share of all achievements' rewards that a player gets during the career

    /// <summary>Begins the career of a new player in the running game, or goes on with it.</summary>
    public SimulatedCareer()
    {
        GameInitializer.Initialize();
        Course.Now.Lesson = Lesson.Over;
    }

    /// <summary>Really fights the next fight, for a test; if it returns false, the fight is won without that.</summary>
    public Func<bool>? TryFight { get; init; }

    /// <summary>Goes from fight to fight.</summary>
    public void GoOnUntil(Func<bool> isThere)
    {
        using IDisposable one = Prefs.Together();
        while (!isThere())
            Fight();
    }

    void Fight()
    {
        int works = Career.Playing.Works;
        QuestSystem.Instance.TurnTo(works);
        Fights.Chosen = Career.FightAt(Career.Playing);
        if (TryFight?.Invoke() != true)
        {
            Fights.Last = new(Fights.Chosen) { End = FightEnd.Won };
            FightResult.Pay(Fights.Last);
        }
        CareerPlace? won = Fights.Last?.WonPlace;
        if (won != null)
            CollectRewards(won);
        if (won is { EndsLadder: true })
            GetQuestsAndAchievements(works);
        Errands.Run(works, hasLost: won == null);
    }

    static void CollectRewards(CareerPlace? won)
    {
        FightRewardSystem rewards = FightRewardSystem.Instance;
        foreach (StructFightReward reward in rewards.m_FightRewardList.Where(reward => reward.Place == won))
        {
            rewards.updateRewardData(reward);
            rewards.ProcessReward(reward);
        }
    }

    /// <summary>Pays the rewards of tasks and achievements, spread evenly over the ladders.</summary>
    void GetQuestsAndAchievements(int tier)
    {
        int ladders = Career.AllWorks[tier].m_iNoOfLadders, allLadders = Table.Rows("ladders").Count;
        Earn(Quests(tier, eRewardTypes.DigiPoint) / ladders, Quests(tier, eRewardTypes.GoldPoint) / ladders);
        Earn((int)(AchievementDigi * Achievements(eRewardTypes.DigiPoint) / allLadders),
            (int)MathF.Round(AchievementGold * Achievements(eRewardTypes.GoldPoint) / allLadders));
    }

    static void Earn(int digi, int gold)
    {
        Saved.Wallet.IncreaseCoinsByValue(digi, ePurchaseType.DIGI_POINTS, eProcessType.GRINDED);
        Saved.Wallet.IncreaseCoinsByValue(gold, ePurchaseType.GOLD_POINTS, eProcessType.GRINDED);
    }

    int Quests(int tier, eRewardTypes type) =>
        Table.Rows("quests").Where(q => q["tier"] == $"{(eTiers)tier}").Sum(q => QuestCheck.Amount(q, type));

    int Achievements(eRewardTypes type) =>
        Table.Rows("achievements").Where(a => a["currency"] == type.ToString())
            .Sum(a => Enumerable.Range(1, 3).Sum(level => a.Int($"reward_{level}", out int reward) ? reward : 0));
}
