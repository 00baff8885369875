namespace Clankdown.Rules;

/// <summary>Decides which of a challenge's rewards a fight has earned, and pays them.</summary>
public sealed partial class CRewardConditions(FightAnalysisData fight)
{
    /// <summary>
    /// Judges the fight if it is one of a challenge, and pays what was won, also the group's big prize if all its rewards are won now. A fight that broke its rule wins nothing.
    /// The caller saves payment and record in one write.
    /// </summary>
    public void Judge()
    {
        if (fight.Terms.Info is not CFight info || info.IsRuleBroken(fight))
            return;

        checkRewardConditions();
        if (!fight.RewardsWon.Contains(true))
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

        fight.BigPrize = robot;
        new Gift(eRewardTypes.RobotCard, Robot: robot).Give(eProcessType.GRINDED);
        ChallengePrefs.ModifyMegaRewardRecord(category.m_sKey, group);
    }

    void GiveFightRewards(CFight info)
    {
        foreach ((int i, CReward reward) in info.m_rewards.Index())
            if (fight.RewardsWon[i])
                reward.Gift.Give(eProcessType.GRINDED);
    }
}
