using System.Numerics;

namespace Clankdown.Game;

/// <summary>The rewards of a won fight, on the loading screen that leads back to the menu.</summary>
public sealed class LoadingRewards : Component
{
    const float BeforeFirst = 0.5f, BetweenCards = 0.35f, CardSeconds = 0.3f;

    static FightRewardSystem Rewards => FightRewardSystem.Instance;

    /// <summary>Pays the rewards, shows a card for each, and returns their number: 0 if the fight was lost, or only paid coins.</summary>
    public int PayAndShow()
    {
        if (!MenuRules.PaysOnTheWay || Fights.Last?.WonPlace is not { } won || !Rewards.Owes(won, eFightRewardCatagery.FightReward))
            return 0;

        List<StructFightReward> rewards = Rewards.DrawNext(won);
        Node.On = true;
        Node.Find<Label>("Advice").Text = FightRewardScreen.Advice(rewards.Select(reward => reward.Gift));
        Rewards.Pay(rewards);
        Grid table = Node.Find<Grid>("Table");
        foreach (StructFightReward reward in rewards)
            reward.Gift.MakeCard(table.Node);
        table.Reposition();
        Run(LayOut([.. table.Node.Children]));
        return rewards.Count;
    }

    IEnumerable<Wait> LayOut(Node[] cards)
    {
        foreach (Node card in cards)
            card.Scale = Vector3.Zero;
        yield return Wait.Seconds(BeforeFirst);
        foreach (Node card in cards)
        {
            card.ComeOut(CardSeconds);
            MenuSounds.Play(eSoundName.X5_sfx_reward_popup);
            yield return Wait.Seconds(BetweenCards);
        }
    }
}
