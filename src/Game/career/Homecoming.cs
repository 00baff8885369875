using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Shows the rewards of a won fight on the way back to the menu. They are paid before they are shown.
/// </summary>
public sealed class Homecoming : Component
{
    const float BeforeFirst = 0.5f, BetweenCards = 0.35f, CardSeconds = 0.3f;

    static FightRewardSystem Rewards => FightRewardSystem.Instance;

    /// <summary>Returns the number of cards shown: 0 if the fight was lost, or only paid coins.</summary>
    public int Show()
    {
        if (!ThisMenu.PaysOnTheWay || FightAnalysisData.Last.WonPlace == null || !Rewards.isThereAnyRewardForThisCatagery(eFightRewardCatagery.FightReward))
            return 0;

        List<StructFightReward> rewards = Rewards.DrawNext();
        Node.On = true;
        Node.Find<Label>("Advice").Text = FightRewardScreen.Advice(rewards);
        Rewards.Pay(rewards, FightRewardScreen.RegisterRGA);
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
