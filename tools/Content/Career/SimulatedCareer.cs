using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>
/// Simulates a player's career with the game's own rules for results, rewards and experience. Most fights are not played: their results are
/// drawn by estimated odds. A lost fight is repeated.
/// </summary>
sealed class SimulatedCareer(float skill, DesignTables tables)
{
    const float AchievementGold = 0.7f, AchievementDigi = 0.3f;    // the share of all achievements' rewards that a player gets during the career
    const int BlowsOfAFight = 30;       // so a defeat counts as a try, and weakens the next rivals

    public sealed class Tier
    {
        public int Fights, Lost, Digi, Gold;
        public float Seconds;
        public double Level, Rank;
    }

    public readonly HashSet<CareerPlace> Won = [];

    public readonly Tier[] Tiers = [.. Enumerable.Range(0, Career.WorksCount).Select(_ => new Tier())];

    /// <summary>The fights that are really played; null: none.</summary>
    public PlayedFights? Played { get; init; }

    static PlayerGameData Game => PlayerGameData.Instance;

    /// <summary>Plays all works, or the first few.</summary>
    public void Play(int tiers = Career.WorksCount)
    {
        Tier tier = Tiers[0];
        Wallet.Earned += (currency, process, amount) =>
        {
            if (process != eProcessType.GRINDED)
                return;
            if (currency == ePurchaseType.GOLD_POINTS)
                tier.Gold += amount;
            else
                tier.Digi += amount;
        };
        for (int number = 0; number < tiers; number++)
        {
            tier = Tiers[number];
            while (!Career.IsWorksWon(number))
                Fight(tier);
            tier.Level = Garage.Instance.Team.Average(robot => robot.CurrentLevel);
            tier.Rank = Garage.Instance.Team.Average(robot => (int)robot.RobotRank);
        }
    }

    void Fight(Tier tier)
    {
        CareerPlace place = Career.Playing;
        QuestSystem.Instance.TurnTo(place.Works);
        ChosenFight.Now = Career.MakeFight(place);
        Estimate estimate = new(Garage.Instance.Team, ChosenFight.Now.Rivals, place.Works, skill);
        if (Played?.TryPlay() != true)
        {
            FightAnalysisData fight = FightAnalysisData.Begin(ChosenFight.Now);
            fight.m_objUserRobotAnalysisData[0][Tally.LightBlows] = BlowsOfAFight;
            fight.End = App.Current.Random.Unit() < estimate.Chance ? FightEnd.Won : FightEnd.Lost;
            FightResult.Pay(fight);
        }
        bool isWon = FightAnalysisData.Last.IsWon;
        tier.Fights++;
        if (!isWon)
            tier.Lost++;
        tier.Seconds += estimate.Seconds;
        if (isWon)
        {
            Won.Add(place);
            CollectRewards();
        }
        if (FightAnalysisData.Last.WonPlace is { EndsLadder: true })
            GetQuestsAndAchievements(place.Works);
        Errands.Run(place.Works, hasLost: !isWon);
    }

    static void CollectRewards()
    {
        FightRewardSystem rewards = FightRewardSystem.Instance;
        foreach (StructFightReward reward in rewards.m_FightRewardList.Where(reward => reward.Place == FightAnalysisData.Last.WonPlace))
        {
            rewards.updateRewardData(reward);
            rewards.ProcessReward(reward);
        }
    }

    /// <summary>Pays the rewards of tasks and achievements, spread evenly over the ladders.</summary>
    void GetQuestsAndAchievements(int tier)
    {
        int ladders = TierDataLoader.GetTier(tier).m_iNoOfLadders, allLadders = tables["ladders"].Count;
        Earn(Quests(tier, eRewardTypes.DigiPoint) / ladders, Quests(tier, eRewardTypes.GoldPoint) / ladders);
        Earn((int)(AchievementDigi * Achievements(eRewardTypes.DigiPoint) / allLadders),
            (int)MathF.Round(AchievementGold * Achievements(eRewardTypes.GoldPoint) / allLadders));
    }

    static void Earn(int digi, int gold)
    {
        Game.m_Wallet.IncreaseCoinsByValue(digi, ePurchaseType.DIGI_POINTS, eProcessType.GRINDED);
        Game.m_Wallet.IncreaseCoinsByValue(gold, ePurchaseType.GOLD_POINTS, eProcessType.GRINDED);
    }

    int Quests(int tier, eRewardTypes type) =>
        tables["quests"].Where(q => q["section"] == tier.ToString()).Sum(q => QuestCheck.Amount(q, type));

    int Achievements(eRewardTypes type) =>
        tables["achievements"].Where(a => a["currency"] == type.ToString())
            .Sum(a => Enumerable.Range(1, 3).Sum(level => a.Int($"reward_{level}", out int reward) ? reward : 0));
}
