namespace Clankdown.Game;

/// <summary>The card of a task in a challenge fight: the task on the front, its reward on the back.</summary>
public sealed class ChallengeTask : Component
{
    Node _close = null!;
    PlayTween _turn = null!;

    public void Fill(CReward reward, int index, bool isWon)
    {
        _close = Node["SecondBg/close_btn"];
        _turn = Node.Find<PlayTween>("MainBg");
        _close.On = false;
        reward.GetRewardGO(Node["SecondBg/reward_go"]);
        Write("MainBg/view_rewards/header", Texts.Of($"reward_condition_header{index}"));
        Write("MainBg/view_rewards/description", reward.GetRewardText());
        Write("MainBg/view_rewards/view_reward_txt", Texts.Of("viewreward_text"));
        Write("SecondBg/reward_text", Texts.Of(isWon ? "you_won_text" : "reward_text"));
        Write("SecondBg/reward_val_text", reward.GetRewardName());
    }

    /// <summary>Turns the card to its back.</summary>
    public void Turn() => _turn.Play(true);

    [Press("view_rewards")]
    void ViewRewards()
    {
        _close.On = true;
        Turn();
    }

    [Press("close_btn")]
    void CloseBtnClicked()
    {
        _close.On = false;
        _turn.Play(false);
    }

    void Write(string label, string text) => Node.Find<Label>(label).Text = text;
}
