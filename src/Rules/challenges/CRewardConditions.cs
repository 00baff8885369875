namespace Clankdown.Rules;

/// <summary>Judges for which of a challenge's rewards a fight was good enough, and pays them.</summary>
public sealed partial class CRewardConditions
{
    const int Rewards = 3;

    /// <summary>What was newly won in the last fight, by its place among the fight's rewards.</summary>
    public readonly bool[] m_RewardCompleted = new bool[Rewards];

    public static CRewardConditions Instance => Single<CRewardConditions>.It ??= new();

    /// <summary>The big prize that the last fight brought, if it did.</summary>
    public eRobotCardName MegaReward { get; private set; } = eRobotCardName.none;

    /// <summary>Another fight begins.</summary>
    public void ResetReward()
    {
        Array.Clear(m_RewardCompleted);
        MegaReward = eRobotCardName.none;
    }

    public int RewardRecievedCount() => m_RewardCompleted.Count(isWon => isWon);

    /// <summary>Pays what was won, with the group's big prize if nothing is left in it. Paid and recorded are one write of the caller.</summary>
    public void Pay()
    {
        Categories catalogue = Categories.Instance;
        if (RewardRecievedCount() == 0 || catalogue.GetChallengeCurrentFightData() is not { } fight)
            return;

        GiveFightRewards(fight);
        if (catalogue.GetActiveCategory() is { } category && catalogue.GetActiveChallengeData() is { } challenge
            && ChallengePrefs.IsPlayerEligibleForMegaReward(catalogue.m_iCurrentSelectedCategory, catalogue.m_iCurrentSelectedGroup)
            && category.GetRewardForGroup(challenge.m_iGroup) is var robot and not eRobotCardName.none
            && !ChallengePrefs.IsMegaRewardRecieved(category.m_sKey, challenge.m_iGroup))
        {
            MegaReward = robot;
            new Gift(eRewardTypes.RobotCard, Robot: robot).Give(eProcessType.GRINDED);
            ChallengePrefs.ModifyMegaRewardRecord(category.m_sKey, challenge.m_iGroup);
        }
    }

    void GiveFightRewards(CFight fight)
    {
        foreach ((int i, CReward reward) in fight.m_rewards.Index())
            if (m_RewardCompleted[i])
                reward.Gift.Give(eProcessType.GRINDED);
    }
}
