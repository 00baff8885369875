using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Game;

/// <summary>A row of the list: a task, its progress, and its buttons.</summary>
public sealed partial class QuestItem : Component
{
    Node m_DropDownIndicator = null!, m_DropUpIndicator = null!, m_SkipButton = null!, m_CompleteQuestButton = null!, m_ClaimButton = null!;
    Node m_Skipped = null!, m_Completed = null!;
    Slider m_ProgressBar = null!;
    Label m_ProgressText = null!, m_RewardText = null!, m_MainDescription = null!, m_SkippedDescription = null!, m_CompletedDescription = null!;
    Label m_skipBtnText = null!, m_LessCoinsText = null!, _question = null!;
    TweenPosition m_SkipPanelTween = null!, m_LessCoinsPanelTween = null!;
    TweenScale m_Completed_Effect = null!, m_Skipped_Effect = null!;
    HitBox m_QuestBoxCollider = null!;
    (Quest.QuestState State, string? Progress) _shown;

    public QuestMenuController m_QuestMenuController = null!;
    public bool bSkippedPanelOpen, bLessCoinsPanelOpen;

    /// <summary>Null if the data file's text is no reward.</summary>
    public QuestRewardData? RewardData { get; private set; }

    public Quest Quest { get; private set; } = null!;

    /// <summary>The quest's place in the list.</summary>
    internal int Number { get; set; }

    /// <summary>The reward, unfolded below it.</summary>
    internal QuestReward Card { get; set; } = null!;

    protected override void OnCreate()
    {
        m_DropDownIndicator = Node["DropDownIndicator"];
        m_DropUpIndicator = Node["DropUpIndicator"];
        m_SkipButton = Node["SkipButton"];
        m_CompleteQuestButton = Node["CompleteQuestButton"];
        m_ClaimButton = Node["ClaimButton"];
        m_Skipped = Node["Skipped"];
        m_Completed = Node["Completed"];
        m_ProgressBar = Node.Search<Slider>("ProgressBar");
        m_ProgressText = Text("ProgressText");
        m_RewardText = Text("RewardText");
        m_MainDescription = Text("MainDescription");
        m_SkippedDescription = Text("SkippedDescription");
        m_CompletedDescription = Text("CompletedDescription");
        m_skipBtnText = Text("skipBtnText");
        m_LessCoinsText = Text("LessCoinsText");
        _question = Text("question");
        m_SkipPanelTween = Node.Search<TweenPosition>("quest_skip_bg");
        m_LessCoinsPanelTween = Node.Search<TweenPosition>("quest_less_coins_bg");
        m_Completed_Effect = Node.Search<TweenScale>("Completed_Effect");
        m_Skipped_Effect = Node.Search<TweenScale>("Skipped_Effect");
        m_QuestBoxCollider = Node.Search<HitBox>("quest_bg");
        m_SkipPanelTween.Finished = SkipPanelAnimationOver;
        m_LessCoinsPanelTween.Finished = LessCoinsPanelAnimationOver;
    }

    /// <summary>The reward of another task may complete this one while the list is open.</summary>
    protected override void OnStep()
    {
        if (_shown == (Quest.State, Quest.ProgressFormat))
            return;

        if (bSkippedPanelOpen && Quest.IsWaitingForClaim)
            CloseSkipPanel();
        SetQuest(m_DropUpIndicator.On, Quest);
    }

    /// <summary>Fills the row.</summary>
    public void SetQuest(bool open, Quest quest)
    {
        Quest = quest;
        _shown = (quest.State, quest.ProgressFormat);
        RewardData = quest.Reward;
        updateText();
        SetQuestOpenIndicator(open);

        bool isOpen = quest.State is not (QuestSkipped or QuestCompleted), isDue = quest.State == QuestWaitingForClaim;
        m_RewardText.Node.On = m_MainDescription.Node.On = m_ProgressBar.Node.On = m_ProgressText.Node.On = isOpen;
        m_ClaimButton.On = isDue;
        m_SkipButton.On = isOpen && !isDue && ThisMenu.MaySkipTasks;
        m_CompleteQuestButton.On = isOpen && !isDue && MainMenuContoller.Instance?.CurrentScreenName == MenuScreenNames.LANDING_SCREEN;
        m_Skipped.On = quest.State == QuestSkipped;
        m_Completed.On = quest.State == QuestCompleted;
        m_QuestBoxCollider.Enabled = quest.State != QuestSkipped;
    }

    public void SetQuestOpenIndicator(bool open)
    {
        m_DropUpIndicator.On = open;
        m_DropDownIndicator.On = !open;
    }

    public void updateText()
    {
        if (!Quest.IsWaitingForClaim && !Quest.IsCompleted)
            WritePrice();
        if (RewardData is { } reward)
        {
            string robot = reward.rewardType == eRewardTypes.RobotCard ? "\n" + Texts.Of($"{reward.robotCard}_name") : "";
            m_RewardText.Text = Texts.Say($"ui_labelled|{Texts.Of("reward_text")}|[EEB437]{Texts.Of($"{reward.rewardType}_text".ToLowerInvariant())}[-]") + robot;
        }
        m_ProgressText.Text = Quest.ProgressFormat is { } progress and not "0/0" ? progress : $"{(Quest.IsWaitingForClaim ? 1 : 0)}/1";
        m_ProgressBar.Value = Quest.Progress;
        m_MainDescription.Text = m_SkippedDescription.Text = m_CompletedDescription.Text =
            $"[FFC441]{Quest.Id}.[-] {Texts.Of(Quest.TextId)}";
    }

    /// <summary>Asks whether to skip the task, at the current price.</summary>
    public void OpenSkipPanel()
    {
        WritePrice();
        bSkippedPanelOpen = Slide(m_SkipPanelTween, isIn: true);
    }

    public void CloseSkipPanel() => bSkippedPanelOpen = Slide(m_SkipPanelTween, isIn: false);
    public void OpenLessCoinsPanel() => bLessCoinsPanelOpen = Slide(m_LessCoinsPanelTween, isIn: true);
    public void CloseLessCoinsPanel() => bLessCoinsPanelOpen = Slide(m_LessCoinsPanelTween, isIn: false);

    /// <summary>Unfolds or folds the reward.</summary>
    internal void Unfold(bool open)
    {
        SetQuestOpenIndicator(open);
        Card.Unfold(open);
        if (open)
            return;

        if (bSkippedPanelOpen)
            CloseSkipPanel();
        if (bLessCoinsPanelOpen)
            CloseLessCoinsPanel();
    }

    void WritePrice()
    {
        switch (Quest.SkipPrice)
        {
            case (ePurchaseType.FREE, _):
                m_skipBtnText.Text = Texts.Of("free_text");
                break;
            case (ePurchaseType.GOLD_POINTS, var gold):
                Write(Currency.Gold(gold), "no_gold_msg");
                break;
            case (_, var digi):
                Write(Currency.DigiPoints(digi), "no_digi_msg");
                break;
        }

        void Write(string price, string tooLittle)
        {
            m_skipBtnText.Text = $"{Texts.Of("skip_text")} {price}";
            m_LessCoinsText.Text = Texts.Of(tooLittle);
            _question.Text = m_skipBtnText.Text;      // it covers the button
        }
    }

    static bool Slide(TweenPosition panel, bool isIn)
    {
        panel.Node.On = true;
        if (isIn)
            panel.PlayForward();
        else
            panel.PlayReverse();
        return isIn;
    }

    void SkipPanelAnimationOver() => m_SkipPanelTween.Node.On = m_SkipPanelTween.Forward;
    void LessCoinsPanelAnimationOver() => m_LessCoinsPanelTween.Node.On = m_LessCoinsPanelTween.Forward;

    Label Text(string name) => Node.Search<Label>(name);
}
