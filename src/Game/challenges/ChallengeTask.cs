namespace Clankdown.Game;

/// <summary>The card of a task in a challenge fight: the task on the front, its reward on the back.</summary>
public sealed class ChallengeTask : Component
{
    Node CloseButton => Node["close_btn"];

    public void Fill(CReward reward, int index, bool isWon)
    {
        CloseButton.On = false;
        reward.Gift.MakeCard(Node["reward_go"]);
        Node.Write("header", Texts.Of($"reward_condition_header{index}"));
        Node.Write("description", reward.GetRewardText());
        Node.Write("view_reward_txt", Texts.Of("viewreward_text"));
        Node.Write("reward_text", Texts.Of(isWon ? "you_won_text" : "reward_text"));
        Node.Write("reward_val_text", reward.GetRewardName());
    }

    /// <summary>Turns the card to its back.</summary>
    public void Turn() => Turn(toBack: true);

    [Press("view_rewards")]
    void ViewRewards()
    {
        CloseButton.On = true;
        Turn();
    }

    [Press("close_btn")]
    void CloseBtnClicked()
    {
        CloseButton.On = false;
        Turn(toBack: false);
    }

    void Turn(bool toBack)
    {
        Node.Find<TweenScale>("MainBg").Play(toBack);
        Node.Find<TweenScale>("SecondBg").Play(toBack);
    }
}
