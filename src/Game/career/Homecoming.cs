using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// On the way home from a won fight: all that it has brought, on one table. It is paid before it is shown. Lessons hand their rewards over themselves.
/// </summary>
public sealed class Homecoming : Component
{
    const float BeforeFirst = 0.5f, BetweenCards = 0.35f, CardSeconds = 0.3f;

    static FightRewardSystem Rewards => FightRewardSystem.Instance;

    /// <summary>Answers how many things there are to be seen: none when the fight was lost, or brought nothing beside its wages.</summary>
    public int Show()
    {
        if (Globals.IsFTUEActive || !Globals.m_eFightEndStatus.IsWon() || Rewards.m_eCurrentRewardType != eFightRewardCatagery.FightReward)
            return 0;

        IReadOnlyList<StructFightReward> rewards = Rewards.DrawAll();
        Node.On = rewards.Count > 0;
        Node.Find<Label>("Advice").Text = FightRewardScreen.Advice(rewards);
        Rewards.PayAll(FightRewardScreen.RegisterRGA);
        Rewards.m_eCurrentRewardType = eFightRewardCatagery.None;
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
            Globals.PlayMenuSound(eSoundName.X5_sfx_reward_popup);
            yield return Wait.Seconds(BetweenCards);
        }
    }
}
