namespace Clankdown.Rules;

/// <summary>What has to be completed for a reward.</summary>
public enum eFightRewardCatagery
{
    None = -1,
    FightReward,
    LadderReward,
    TierReward,
}
