namespace Clankdown.Rules;

/// <summary>
/// Extra rewards of the career, collected in the menu after a won fight. The saved game remembers which were paid: the others are still due.
/// </summary>
public sealed class FightRewardSystem
{
    public List<StructFightReward> m_FightRewardList = [];

    public FightRewardSystem()
    {
        foreach (Row row in Table.Rows("fight_rewards"))
        {
            StructFightReward reward = new();
            if (reward.Read(row))
                m_FightRewardList.Add(reward);
        }
    }

    /// <summary>Raised for each reward, before the next one is paid.</summary>
    public static readonly Signal<StructFightReward> Paid = new();

    public static FightRewardSystem Instance => App.State<FightRewardSystem>();

    /// <summary>The first won fight whose rewards were not all collected; null if there is none.</summary>
    public CareerPlace? UnpaidWin => m_FightRewardList.Find(reward => Career.IsFightWon(reward.Place) && !reward.IsCollected)?.Place;

    /// <summary>Whether a won fight still owes rewards of this kind.</summary>
    public bool Owes(CareerPlace won, eFightRewardCatagery kind) => Due(won).Any(reward => reward.m_eRewardCatagery == kind);

    /// <summary>What a won fight brings next, with its random cards drawn: first the rewards of the fight, then those of its ladder and works.</summary>
    public List<StructFightReward> DrawNext(CareerPlace won)
    {
        ILookup<bool, StructFightReward> due = Due(won).ToLookup(reward => reward.m_eRewardCatagery == eFightRewardCatagery.FightReward);
        List<StructFightReward> rewards = [.. due[due.Contains(true)]];
        rewards.ForEach(updateRewardData);
        return rewards;
    }

    /// <summary>All that a works pays, together with its fights.</summary>
    public (int Gold, int DigiPoints, int Cards, int Buffs) TotalOf(int works)
    {
        List<StructFightReward> rewards = m_FightRewardList.FindAll(reward => reward.Place.Works == works);
        int fights = (int)new CareerPlace(works, 0).WorksInfo.m_ListCurrentladderInfo.Sum(ladder => (long)ladder.CoinsOfFights + ladder.m_iBonousCoins);
        return (Sum(eRewardTypes.GoldPoint), Sum(eRewardTypes.DigiPoint) + fights, Sum(eRewardTypes.RobotCard) + Sum(eRewardTypes.SupportCard), Sum(eRewardTypes.Buff));

        int Sum(eRewardTypes kind) => (int)rewards.Where(reward => reward.Gift.Kind == kind).Sum(reward => (long)reward.Gift.Amount);
    }

    /// <summary>Pays those that were not collected yet.</summary>
    public void Pay(IEnumerable<StructFightReward> rewards)
    {
        foreach (StructFightReward reward in rewards.Where(reward => !reward.IsCollected))
        {
            ProcessReward(reward);
            Paid.Send(reward);
        }
    }

    /// <summary>Pays a reward and marks it as collected.</summary>
    public void ProcessReward(StructFightReward reward)
    {
        if (reward.Gift.Give(eProcessType.GRINDED))
            Saved.Game.SetFightRewardAsCollected(reward.Number);
        else
            Log.Warning($"Reward {reward.Number} pays nothing: {reward}");
    }

    /// <summary>Draws its card, if one is drawn.</summary>
    public void updateRewardData(StructFightReward reward) => reward.Draw(Luck.Of(reward.Number));

    IEnumerable<StructFightReward> Due(CareerPlace won) => m_FightRewardList.Where(reward => reward.Place == won && !reward.IsCollected);
}
