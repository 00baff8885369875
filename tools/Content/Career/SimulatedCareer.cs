using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>The career of a player in the running game, who spends what each fight pays. Its menus are left out.</summary>
static class SimulatedCareer
{
    const float AchievementGold = 0.7f, AchievementDigi = 0.3f;    // the share of all achievements' rewards that a player gets during the career

    /// <summary>Begins the career of a new player, after the lessons, or goes on with it.</summary>
    public static void Begin()
    {
        GameInitializer.Initialize();
        Course.Now.Lesson = Lesson.Over;
    }

    /// <summary>Fights the next fight.</summary>
    public static Duel Fight(HeadlessHost host, FightBot player)
    {
        CareerPlace place = Enter();
        Fights.Chosen!.Buffs = [eBuffs.NONE, eBuffs.NONE, eBuffs.NONE];
        App.Current.Load($"{Fights.Chosen.Arena}");
        Duel duel = Duel.Play(host, player);
        if (!duel.IsOver)
            throw new InvalidOperationException($"the fight {place} does not end");

        Spend(place, duel.IsWon);
        return duel;
    }

    /// <summary>Wins the next fight without fighting: the game's own rules settle it. Only the next rivals become no tougher.</summary>
    public static void Win()
    {
        CareerPlace place = Enter();
        Fights.Last = new(Fights.Chosen!) { End = FightEnd.Won };
        FightResult.Pay(Fights.Last);
        Career.Handicap = 0;
        Spend(place, isWon: true);
    }

    static CareerPlace Enter()
    {
        CareerPlace place = Career.Playing;
        QuestSystem.Instance.TurnTo(place.Works);
        Fights.Chosen = Career.FightAt(place);
        return place;
    }

    static void Spend(CareerPlace place, bool isWon)
    {
        if (isWon)
            CollectRewards(place);
        if (isWon && place.EndsLadder)
            GetQuestsAndAchievements(place.Works);
        Errands.Run(place.Works, hasLost: !isWon);
    }

    static void CollectRewards(CareerPlace won)
    {
        FightRewardSystem rewards = FightRewardSystem.Instance;
        foreach (StructFightReward reward in rewards.m_FightRewardList.Where(reward => reward.Place == won))
        {
            rewards.updateRewardData(reward);
            rewards.ProcessReward(reward);
        }
    }

    /// <summary>Pays the rewards of tasks and achievements, spread evenly over the ladders.</summary>
    static void GetQuestsAndAchievements(int works)
    {
        int ladders = Career.AllWorks[works].m_iNoOfLadders, allLadders = Table.Rows("ladders").Count;
        Earn(Quests(works, eRewardTypes.DigiPoint) / ladders, Quests(works, eRewardTypes.GoldPoint) / ladders);
        Earn((int)(AchievementDigi * Achievements(eRewardTypes.DigiPoint) / allLadders),
            (int)MathF.Round(AchievementGold * Achievements(eRewardTypes.GoldPoint) / allLadders));
    }

    static void Earn(int digi, int gold)
    {
        Saved.Wallet.IncreaseCoinsByValue(digi, ePurchaseType.DIGI_POINTS, eProcessType.GRINDED);
        Saved.Wallet.IncreaseCoinsByValue(gold, ePurchaseType.GOLD_POINTS, eProcessType.GRINDED);
    }

    static int Quests(int works, eRewardTypes type) =>
        Table.Rows("quests").Where(q => q["tier"] == $"{(eTiers)works}").Sum(q => QuestCheck.Amount(q, type));

    static int Achievements(eRewardTypes type) =>
        Table.Rows("achievements").Where(a => a["currency"] == type.ToString())
            .Sum(a => Enumerable.Range(1, 3).Sum(level => a.Int($"reward_{level}", out int reward) ? reward : 0));
}
