namespace Clankdown.Game;

/// <summary>What a challenge fight pays, and for what.</summary>
public sealed partial class CReward
{
    public eRewardConditions m_eCondition = eRewardConditions.NONE;
}
