namespace Clankdown.Game;

/// <summary>What a task pays, to be shown.</summary>
public sealed partial class QuestRewardData
{
    public eRewardTypes rewardType;
}
