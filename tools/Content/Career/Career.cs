namespace Clankdown.Tools;

/// <summary>One player's way through all tiers. A lost fight is fought again.</summary>
sealed class Career(float skill, DesignTables tables, Random random)
{
    const float AchievementGold = 0.7f, AchievementDigi = 0.3f;    // the share of all achievements that such a player gets on the way

    public sealed class Tier
    {
        public int Fights, Lost, Digi, Gold;
        public float Seconds;
        public double Level, Rank;
    }

    readonly Garage _garage = new(tables, random);

    public readonly Tier[] Tiers = new Tier[Globals.MAX_TIERS];

    public void Play()
    {
        for (int tier = 0; tier < Tiers.Length; tier++)
        {
            Tiers[tier] = new();
            TierDataLoader.Instance.LoadLadderData(tier);
            for (int ladder = 0; ladder < TierDataLoader.Instance.CurrentTierInfo.m_iNoOfLadders; ladder++)
                PlayLadder(tier, ladder);
            Tiers[tier].Level = _garage.Team.Average(r => r.Level);
            Tiers[tier].Rank = _garage.Team.Average(r => (int)r.Rank);
        }
    }

    void PlayLadder(int tier, int ladder)
    {
        PlayerGameData.Instance.m_PlayingLadder = ladder;
        StructLadderInfo info = TierDataLoader.Instance.GetLadderInfo(ladder);
        for (int fight = 0; fight < info.m_iNoOfFights; fight++)
        {
            PlayerGameData.Instance.m_CurrentFight = fight;
            while (!Fight(tier, info.m_ListFightInfo[fight]))
                ;
            GetRewards(tier, ladder, fight);
        }
        Earn(tier, info.m_iBonousCoins, 0);
        GetQuestsAndAchievements(tier);
    }

    bool Fight(int tier, StructFightInfo fight)
    {
        Estimate estimate = new(_garage.Team, fight.m_ListOpponenetRobotInfo, tier, skill);
        bool isWon = random.NextSingle() < estimate.Chance;
        Tiers[tier].Fights++;
        Tiers[tier].Lost += isWon ? 0 : 1;
        Tiers[tier].Seconds += estimate.Seconds;
        foreach (Trainee robot in _garage.Team)
            robot.Learn(GameCalculation.Instance.GetXpGainedForFight(robot.Level, isWon));
        Earn(tier, GameCalculation.Instance.GetCoinsEarnedForFight(isWon), 0);
        return isWon;
    }

    void GetRewards(int tier, int ladder, int fight)
    {
        foreach (StructFightReward reward in FightRewardSystem.Instance.GetRewardList(tier, ladder, fight))
            Get(tier, reward.m_eRewardType, reward.m_iQuantity);
    }

    /// <summary>Spread evenly over the ladders.</summary>
    void GetQuestsAndAchievements(int tier)
    {
        int ladders = TierDataLoader.Instance.CurrentTierInfo.m_iNoOfLadders, allLadders = tables["ladders"].Count;
        Earn(tier, Quests(tier, eRewardTypes.DigiPoint) / ladders, Quests(tier, eRewardTypes.GoldPoint) / ladders);
        Earn(tier, (int)(AchievementDigi * Achievements(eRewardTypes.DigiPoint) / allLadders), (int)MathF.Round(AchievementGold * Achievements(eRewardTypes.GoldPoint) / allLadders));
    }

    void Get(int tier, eRewardTypes type, int quantity)
    {
        if (type == eRewardTypes.RobotCard)
            _garage.Promote();
        else
            Earn(tier, type == eRewardTypes.DigiPoint ? quantity : 0, type == eRewardTypes.GoldPoint ? quantity : 0);
    }

    void Earn(int tier, int digi, int gold)
    {
        Tiers[tier].Digi += digi;
        Tiers[tier].Gold += gold;
        _garage.Digi += digi;
        _garage.Gold += gold;
        _garage.Spend(tier);
    }

    int Quests(int tier, eRewardTypes type) =>
        tables["quests"].Where(q => q["section"] == tier.ToString()).Sum(q => QuestCheck.Amount(q, type));

    int Achievements(eRewardTypes type) =>
        tables["achievements"].Where(a => a["currency"] == type.ToString()).Sum(a => Enumerable.Range(1, 3).Sum(level => a.Int($"reward_{level}", out int reward) ? reward : 0));
}
