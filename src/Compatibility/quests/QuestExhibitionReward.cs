/*
 * Shows one of two views of the current exhibition: the opponent's card with both names, or the
 * coins to be claimed. UpdateDailyExhibitionQuest chooses, and both views end in Show, which
 * switches the pictures and sets the two labels.
 */
namespace Clankdown.Compatibility;

/// <summary>The details below that row: both teams, and the reward for a win.</summary>
public sealed class QuestExhibitionReward : Component
{
    protected override void OnCreate() => Node["RewardClaimBg"].On = false;

    public void UpdateDailyExhibitionQuest()
    {
        // Without an exhibition the panel keeps what it showed last.
        if (DailyExhibitionSystem.instance.currentExhibition is not { } fight)
            return;

        if (fight.IsWaitingForClaim)
            ShowRewardObject(fight.Reward);
        else
            ShowVsObject(fight.player, fight.opponent);
    }

    public void ShowVsObject(eRobotCardName player, eRobotCardName opponent)
    {
        // Only the opponent has a picture here; the player appears by name in the heading.
        Node.Search<Sprite>("RobotCard").Name = $"RobotCardsBig/{opponent}";
        Show("RobotCard", Texts.Of($"{player}_name"), Texts.Of($"{opponent}_name"));
    }

    public void ShowRewardObject(int digiPoints) => Show("DigiCoins", Texts.Of("reward_text"), $"< {digiPoints}");

    void Show(string picture, string heading, string name)
    {
        // Goes through both pictures, so turning one on turns the other off.
        foreach (string known in (string[])["RobotCard", "DigiCoins"])
            Node[known].On = known == picture;
        (Node.Search<Label>("QuestRewardHeading").Text, Node.Search<Label>("QuestRewardName").Text) = (heading, name);
    }
}
