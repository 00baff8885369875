namespace Clankdown.Rules;

/// <summary>Decides which of a challenge's rewards a fight has earned, and pays them.</summary>
public sealed partial class CRewardConditions
{
    const int Rewards = 3;

    /// <summary>The rewards newly won in the last fight, by their index.</summary>
    public readonly bool[] m_RewardCompleted = new bool[Rewards];

    public static CRewardConditions Instance => App.State<CRewardConditions>();

    /// <summary>The big prize that the last fight brought, if it did.</summary>
    public eRobotCardName MegaReward { get; private set; } = eRobotCardName.none;

    /// <summary>Resets it for another fight.</summary>
    public void ResetReward()
    {
        Array.Clear(m_RewardCompleted);
        MegaReward = eRobotCardName.none;
    }

    public int RewardRecievedCount() => m_RewardCompleted.Count(isWon => isWon);

    /// <summary>
    /// Judges a fight of a challenge and pays what was won, also the group's big prize if all its rewards are won now. A fight that broke its rule wins nothing.
    /// The caller saves payment and record in one write.
    /// </summary>
    public void Judge(FightAnalysisData fight)
    {
        if (fight.Terms.Info is not CFight info || info.IsRuleBroken(fight))
            return;

        checkRewardConditions(fight);
        if (RewardRecievedCount() == 0)
            return;

        GiveFightRewards(info);
        if (info.Challenge.IsGroupWon)
            GiveMegaReward(info.Challenge.Category, info.Challenge.m_iGroup);
    }

    void GiveMegaReward(CCategory category, int group)
    {
        eRobotCardName robot = category.GetRewardForGroup(group);
        if (robot == eRobotCardName.none || ChallengePrefs.IsMegaRewardRecieved(category.m_sKey, group))
            return;

        MegaReward = robot;
        new Gift(eRewardTypes.RobotCard, Robot: robot).Give(eProcessType.GRINDED);
        ChallengePrefs.ModifyMegaRewardRecord(category.m_sKey, group);
    }

    void GiveFightRewards(CFight fight)
    {
        foreach ((int i, CReward reward) in fight.m_rewards.Index())
            if (m_RewardCompleted[i])
                reward.Gift.Give(eProcessType.GRINDED);
    }
}
