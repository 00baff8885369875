/*
 * Draws one task as a row and acts on the presses it gets. SetQuest derives the visible parts from
 * the quest's state, and OnStep calls it again when the state or the progress text differs from
 * what was last drawn. Skipping and claiming change the quest first, then redraw the row folded,
 * then call GoOnAfter, so that the controller can play Flash and move on to the next row. SetQuest
 * has to run before anything reads Quest, and Card has to be set before Unfold.
 */
using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Game;

/// <summary>A row of the list: a task, its progress, and its buttons.</summary>
public sealed class QuestItem : Component
{
    (Quest.QuestState State, string? Progress) _shown;

    QuestMenuController Quests => Node.Enclosing<QuestMenuController>();

    /// <summary>
    /// These parts are looked up by name at each use, so the names must match the nodes of the row.
    /// </summary>
    Node DropDownIndicator => Node["DropDownIndicator"];
    Node DropUpIndicator => Node["DropUpIndicator"];
    Node SkipButton => Node["SkipButton"];
    Node CompleteQuestButton => Node["CompleteQuestButton"];
    internal Node ClaimButton => Node["ClaimButton"];
    Node Skipped => Node["Skipped"];
    Node Completed => Node["Completed"];
    Slider ProgressBar => Node.Find<Slider>("ProgressBar");
    Label ProgressText => Node.Find<Label>("ProgressText");
    Label RewardText => Node.Find<Label>("RewardText");
    Label MainDescription => Node.Find<Label>("MainDescription");
    Label SkippedDescription => Node.Find<Label>("SkippedDescription");
    Label CompletedDescription => Node.Find<Label>("CompletedDescription");
    Label SkipButtonText => Node.Find<Label>("skipBtnText");
    HitBox QuestBoxCollider => Node.Find<HitBox>("quest_bg");

    /// <summary>Null if it pays nothing.</summary>
    public Gift? Reward => Quest.Terms.Reward;

    public Quest Quest { get; private set; } = null!;

    /// <summary>The quest's place in the list.</summary>
    internal int Number { get; set; }

    /// <summary>The reward, unfolded below it.</summary>
    internal QuestReward Card { get; set; } = null!;

    /// <summary>The reward of another task may complete this one while the list is open.</summary>
    protected override void OnStep()
    {
        // DropUpIndicator.On is passed back in, so a redraw keeps the row folded or unfolded.
        // Progress going from "1/3" to "2/3" is enough to trigger one.
        if (_shown != (Quest.State, Quest.ProgressFormat))
            SetQuest(DropUpIndicator.On, Quest);
    }

    /// <summary>Fills the row.</summary>
    public void SetQuest(bool open, Quest quest)
    {
        // Quest comes first because updateText and Reward read it. Recording _shown keeps OnStep
        // from redrawing at each step.
        Quest = quest;
        _shown = (quest.State, quest.ProgressFormat);
        updateText();
        SetQuestOpenIndicator(open);

        // A task waiting for its claim counts as open and due: its progress stays visible and
        // ClaimButton appears, while SkipButton and CompleteQuestButton go.
        bool isOpen = quest.State is not (QuestSkipped or QuestCompleted), isDue = quest.State == QuestWaitingForClaim;
        RewardText.Node.On = quest.State != QuestSkipped;
        MainDescription.Node.On = ProgressBar.Node.On = ProgressText.Node.On = isOpen;
        ClaimButton.On = isDue;
        SkipButton.On = isOpen && !isDue && MenuRules.MaySkipTasks;
        CompleteQuestButton.On = isOpen && !isDue && Quests.Menu.Page is LandingScreen;
        Skipped.On = quest.State == QuestSkipped;
        Completed.On = quest.State == QuestCompleted;
        // A skipped row takes no presses and so cannot be unfolded by one; a completed row still
        // can.
        QuestBoxCollider.Enabled = quest.State != QuestSkipped;
    }

    /// <summary>
    /// The two indicators are opposites, and DropUpIndicator also serves as the row's memory of
    /// being unfolded, which OnStep reads.
    /// </summary>
    public void SetQuestOpenIndicator(bool open)
    {
        DropUpIndicator.On = open;
        DropDownIndicator.On = !open;
    }

    public void updateText()
    {
        SkipButtonText.Text = SkipText;
        if (Reward is { } reward)
            RewardText.Text = Quest.State == QuestCompleted ? QuestReward.TellClaimed(reward) : Announce(reward);
        // A task without a progress format shows "0/1", and "1/1" while it waits for its claim.
        ProgressText.Text = Quest.ProgressFormat ?? $"{(Quest.IsWaitingForClaim ? 1 : 0)}/1";
        ProgressBar.Value = Quest.Progress;
        MainDescription.Text = SkippedDescription.Text = CompletedDescription.Text =
            $"[FFC441]{Quest.Id}.[-] {Quest.Text}";
    }

    /// <summary>Unfolds or folds the reward.</summary>
    public void Unfold(bool open)
    {
        SetQuestOpenIndicator(open);
        Card.Unfold(open);
    }

    /// <summary>
    /// The text key is built from the name of the enum member, so renaming one changes the key:
    /// RobotCard becomes "robotcard_text". For that kind the robot's name follows on a second line.
    /// </summary>
    static string Announce(Gift reward)
    {
        string robot = reward.Kind == eRewardTypes.RobotCard ? "\n" + reward.Robot.Name : "";
        return Texts.Say($"ui_labelled|{Texts.Of("reward_text")}|[EEB437]{Texts.Of($"{reward.Kind}_text".ToLowerInvariant())}[-]") + robot;
    }

    /// <summary>"Skip 90".</summary>
    string SkipText => Quest.Terms.SkipPrice is var (currency, price) ? $"{Texts.Of("skip_text")} {Currency.Of(currency, price)}" : "";


    // The row's buttons: skip the task, collect its reward, or go to where it is done. A reward is paid and saved before any animation.

    [Press("quest_bg")]
    void Choose()
    {
        // Unfold returns early for the row that is already open, so pressing that row again only
        // plays the sound.
        MenuSounds.Play(eSoundName.X5_sfx_level_text_up);
        Quests.Unfold(Number);
    }

    /// <summary>Asks first, because the reward is lost.</summary>
    [Press("SkipButton")]
    void SkipButtonClicked()
    {
        // Unfolded before the question, so that the player sees the reward at stake. The quest
        // changes only if the yes button calls Skip.
        Quests.Unfold(Number);
        PopUpController.Show(new(SkipText, Texts.Of("skip_reward_warning"))
        {
            Buttons = [new(Texts.Of("yes_text"), IsMain: true, Agrees: true, Press: Skip), Texts.Of("no_text")],
        });
    }

    void Skip()
    {
        if (!Quest.Skip())
        {
            // A refused skip leaves the row as it was; the message depends on the currency of the
            // price.
            Payment.TellShortage(Quest.Terms.SkipPrice!.Value.Currency);
            return;
        }
        // The quest is already skipped here. PlayEffect relies on that, as it picks its effect by
        // state.
        SetQuest(open: false, Quest);
        Quests.GoOnAfter(this);
    }

    [Press("ClaimButton")]
    void ClaimButtonClicked()
    {
        // Nothing was collected, so the row, the sound and the statistics stay untouched.
        if (!Quest.ClaimReward())
            return;

        MenuSounds.Play(eSoundName.X5_sfx_quest_complete);
        SetQuest(open: false, Quest);
        GiftStatistics.NoteTask(Quest);
        Quests.GoOnAfter(this);
    }

    /// <summary>Leads to the shop, to the player's robots, to the team, or to the ladders of this works.</summary>
    [Press("CompleteQuestButton")]
    void CompleteQuestButtonClicked()
    {
        MainMenuContoller menu = Quests.Menu;
        // The kind of deed picks the screen: Buy and Spend lead to the shop, Rankup and Upgrade_SP
        // to the deck, Equip to the team. Any other deed leads to the ladders, with a null section
        // if no set is ongoing.
        if (Quest.Terms.Deed is QuestTarget.ToDo.Buy or QuestTarget.ToDo.Spend)
            menu.StartAt<ShopScreen>();
        else if (Quest.Terms.Deed is QuestTarget.ToDo.Rankup or QuestTarget.ToDo.Upgrade_SP)
            menu.StartAt<DeckScreen>();
        else if (Quest.Terms.Deed == QuestTarget.ToDo.Equip)
            MainMenuContoller.Open<EditTeamScreen>();
        else
            menu.StartAt(typeof(LadderScreen), QuestSystem.OnGoingSet?.Section);
        Quests.ClosePanelOnBackKey();
    }

    /// <summary>Plays the effect of a collected or a skipped task.</summary>
    internal Wait Flash() => Wait.For(Run(PlayEffect()));

    /// <summary>
    /// The flash is hidden again once it has played. A completed row then replays its Completed
    /// node as a second step, which a skipped row leaves out.
    /// </summary>
    IEnumerable<Wait> PlayEffect()
    {
        Node effect = Node[Quest.State == QuestSkipped ? "Skipped_Effect" : "Completed_Effect"];
        yield return effect.Replay();
        effect.On = false;
        if (Quest.State != QuestSkipped)
            yield return Completed.Replay();
    }
}
