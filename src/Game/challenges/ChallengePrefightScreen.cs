namespace Clankdown.Game;

/// <summary>Both teams before a fight of a challenge, its rule, and its rewards.</summary>
public sealed class ChallengePrefightScreen : BeforeFightScreen
{
    Grid Tasks => Node.Find<Grid>("RewardGrid");

    protected override Type PageBefore => typeof(ChallengeSelectionScreen);

    /// <summary>The fight that is shown; null before the first.</summary>
    CFight? Info => (Fight as ChallengeFight)?.Info;

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Notices;

    /// <param name="fight">A <see cref="CFight"/>. On the way back, the page shows the one to which the player has turned since.</param>
    public override void ShowScreen(object? fight)
    {
        base.ShowScreen(fight);
        TouchBlock.On = false;
        OverClockButton.On = Explained.RivalsOverclocking;
        Node.Find<Label>("fight_info").Text = Texts.Of("prefight_sub_title");
        FightButton.Settle();
        CFight? chosen = m_MainMenuController.IsBack ? Info : fight as CFight;
        ShowFight(chosen ?? Categories.Instance.m_categories[0].challenges[0].Next);
    }

    void ShowFight(CFight fight)
    {
        FightChooser.Show(Node["Fight_btn"], fight, ShowFight);
        ShowFight(new ChallengeFight(fight, Saved.Game.Team, newestWorks: Career.Reached.Works), later: 1);
        Node.Find<Label>("Reward_val").Text = Currency.PlainDigiPoints(fight.m_iCoinsGain);
        Label rule = Node.Find<Label>("FightModifier");
        rule.Node.On = fight.Rules.Count > 0;
        rule.Text = Texts.Of("fight_modifier_text");
        rule.Node.Find<Label>("FightModifierInfo").Text = fight.GetFightModifierText();
        PopulateRewardGrid(fight);
    }

    void PopulateRewardGrid(CFight fight)
    {
        Tasks.Node.Clear();
        foreach ((int i, CReward reward) in fight.m_rewards.Index())
        {
            Node tile = Content.MakePart("screens/parts/Challenges/challenge_reward", Tasks.Node);
            tile.Name = $"challenge_reward{i}";
            bool isWon = fight.IsWon(i);
            ChallengeTask task = tile.Add<ChallengeTask>();
            task.Fill(reward, i, isWon);
            if (isWon)
                task.Turn();
        }
        Tasks.Reposition();
    }

    /// <summary>Checks the entry condition again, because the team may have changed.</summary>
    protected override bool MayEnter()
    {
        if (Info!.Challenge.Entry.CheckEntryCondition(Saved.Game.Team) == ChEntryConditionStatus.VALID)
            return base.MayEnter();

        ExplainEntryCondition();
        return false;
    }

    void ExplainEntryCondition() =>
        PopUpController.Tell("recheck_entry_condition_on_Prefight_header",
            Texts.Of("recheck_entry_condition_on_Prefight_desc"), canClose: true, BackButtonPressed);
}
