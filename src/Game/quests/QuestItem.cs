using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Game;

/// <summary>A row of the list: a task, its progress, and its buttons.</summary>
public sealed class QuestItem : Component
{
    Node _dropDownIndicator = null!, _dropUpIndicator = null!, _skipButton = null!, _completeQuestButton = null!, _claimButton = null!;
    Node _skipped = null!, _completed = null!;
    Slider _progressBar = null!;
    Label _progressText = null!, _rewardText = null!, _mainDescription = null!, _skippedDescription = null!, _completedDescription = null!;
    Label _skipButtonText = null!, _lessCoinsText = null!, _question = null!;
    TweenPosition _skipPanelTween = null!, _lessCoinsPanelTween = null!;
    TweenScale _completedEffect = null!, _skippedEffect = null!;
    HitBox _questBoxCollider = null!;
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
        _dropDownIndicator = Node["DropDownIndicator"];
        _dropUpIndicator = Node["DropUpIndicator"];
        _skipButton = Node["SkipButton"];
        _completeQuestButton = Node["CompleteQuestButton"];
        _claimButton = Node["ClaimButton"];
        _skipped = Node["Skipped"];
        _completed = Node["Completed"];
        _progressBar = Node.Search<Slider>("ProgressBar");
        _progressText = Text("ProgressText");
        _rewardText = Text("RewardText");
        _mainDescription = Text("MainDescription");
        _skippedDescription = Text("SkippedDescription");
        _completedDescription = Text("CompletedDescription");
        _skipButtonText = Text("skipBtnText");
        _lessCoinsText = Text("LessCoinsText");
        _question = Text("question");
        _skipPanelTween = Node.Search<TweenPosition>("quest_skip_bg");
        _lessCoinsPanelTween = Node.Search<TweenPosition>("quest_less_coins_bg");
        _completedEffect = Node.Search<TweenScale>("Completed_Effect");
        _skippedEffect = Node.Search<TweenScale>("Skipped_Effect");
        _questBoxCollider = Node.Search<HitBox>("quest_bg");
        _skipPanelTween.Finished = SkipPanelAnimationOver;
        _lessCoinsPanelTween.Finished = LessCoinsPanelAnimationOver;
    }

    /// <summary>The reward of another task may complete this one while the list is open.</summary>
    protected override void OnStep()
    {
        if (_shown == (Quest.State, Quest.ProgressFormat))
            return;

        if (bSkippedPanelOpen && Quest.IsWaitingForClaim)
            CloseSkipPanel();
        SetQuest(_dropUpIndicator.On, Quest);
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
        _rewardText.Node.On = _mainDescription.Node.On = _progressBar.Node.On = _progressText.Node.On = isOpen;
        _claimButton.On = isDue;
        _skipButton.On = isOpen && !isDue && ThisMenu.MaySkipTasks;
        _completeQuestButton.On = isOpen && !isDue && MainMenuContoller.Instance?.CurrentScreenName == MenuScreenNames.LANDING_SCREEN;
        _skipped.On = quest.State == QuestSkipped;
        _completed.On = quest.State == QuestCompleted;
        _questBoxCollider.Enabled = quest.State != QuestSkipped;
    }

    public void SetQuestOpenIndicator(bool open)
    {
        _dropUpIndicator.On = open;
        _dropDownIndicator.On = !open;
    }

    public void updateText()
    {
        if (!Quest.IsWaitingForClaim && !Quest.IsCompleted)
            WritePrice();
        if (RewardData is { } reward)
        {
            string robot = reward.rewardType == eRewardTypes.RobotCard ? "\n" + Texts.Of($"{reward.robotCard}_name") : "";
            _rewardText.Text = Texts.Say($"ui_labelled|{Texts.Of("reward_text")}|[EEB437]{Texts.Of($"{reward.rewardType}_text".ToLowerInvariant())}[-]") + robot;
        }
        _progressText.Text = Quest.ProgressFormat is { } progress and not "0/0" ? progress : $"{(Quest.IsWaitingForClaim ? 1 : 0)}/1";
        _progressBar.Value = Quest.Progress;
        _mainDescription.Text = _skippedDescription.Text = _completedDescription.Text =
            $"[FFC441]{Quest.Id}.[-] {Texts.Of(Quest.TextId)}";
    }

    /// <summary>Asks whether to skip the task, at the current price.</summary>
    public void OpenSkipPanel()
    {
        WritePrice();
        bSkippedPanelOpen = Slide(_skipPanelTween, isIn: true);
    }

    public void CloseSkipPanel() => bSkippedPanelOpen = Slide(_skipPanelTween, isIn: false);
    public void OpenLessCoinsPanel() => bLessCoinsPanelOpen = Slide(_lessCoinsPanelTween, isIn: true);
    public void CloseLessCoinsPanel() => bLessCoinsPanelOpen = Slide(_lessCoinsPanelTween, isIn: false);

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
                _skipButtonText.Text = Texts.Of("free_text");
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
            _skipButtonText.Text = $"{Texts.Of("skip_text")} {price}";
            _lessCoinsText.Text = Texts.Of(tooLittle);
            _question.Text = _skipButtonText.Text;      // it covers the button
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

    void SkipPanelAnimationOver() => _skipPanelTween.Node.On = _skipPanelTween.Forward;
    void LessCoinsPanelAnimationOver() => _lessCoinsPanelTween.Node.On = _lessCoinsPanelTween.Forward;

    Label Text(string name) => Node.Search<Label>(name);


    // The row's buttons: skip the task, collect its reward, or go to the ladders. A reward is paid and saved before any animation.

    [Press("quest_bg")]
    void Choose() => m_QuestMenuController.QuestItemClicked(Number);

    [Press("SkipButton")]
    void SkipButtonClicked()
    {
        OpenSkipPanel();
        m_QuestMenuController.SkipButtonClicked(Number);
    }

    [Press("no_btn")]
    void SkipNoButtonClicked()
    {
        MenuSounds.Play(eSoundName.X5_sfx_buttontap_no);
        CloseSkipPanel();
    }

    [Press("ok_btn")]
    void LessCoinOkButtonClicked() => CloseLessCoinsPanel();

    [Press("yes_btn")]
    void SkipYesButtonClicked()
    {
        MenuSounds.Play(eSoundName.X5_sfx_buttontap_yes);
        CloseSkipPanel();
        var price = Quest.SkipPrice;
        if (!Quest.Skip())
        {
            OpenLessCoinsPanel();
            return;
        }
        m_QuestMenuController.DisableTouchControl();
        Flash(_skippedEffect, SkipSymbolAnimFinish);
        SetQuest(open: false, Quest);
        CountSkip(price);
    }

    /// <summary>Unfolds the next task. If there is none, the giver of the list says goodbye.</summary>
    void SkipSymbolAnimFinish()
    {
        int next = m_QuestMenuController.IsThereAnyQuestRemaining();
        if (next >= 0)
        {
            m_QuestMenuController.OpenQuestItem(next);
            return;
        }
        m_QuestMenuController.ShowQuestOutroText();
        m_QuestMenuController.LoadCongratulationsPanel();
    }

    /// <summary>The player can collect the next reward at once, while this one is still being shown.</summary>
    [Press("ClaimButton")]
    internal void ClaimButtonClicked()
    {
        if (!Quest.ClaimReward())
        {
            m_QuestMenuController.LetGo();
            return;
        }
        MenuSounds.Play(eSoundName.X5_sfx_quest_complete);
        m_QuestMenuController.RewardTaken();
        SetQuest(open: false, Quest);
        if (Course.IsActive)
            CountReward("FTUE", "Claim_Quest_Reward");
        else
            CountReward("Quest_Reward", Quest.TextId);
        Flash(_completedEffect, () => Play(_completed.Own<TweenScale>(), ClaimCompletedAnimOver));
    }

    void ClaimCompletedAnimOver() => m_QuestMenuController.ClaimButtonClicked(Number);

    /// <summary>Leads to the ladders of this works.</summary>
    [Press("CompleteQuestButton")]
    void CompleteQuestButtonClicked()
    {
        LadderScreen.Works = QuestSystem.OnGoingSet?.Section ?? Career.Playing.Works;
        MainMenuContoller.Instance?.PushScreen(MenuScreenNames.LADDER_SELECTION_SCREEN);
        m_QuestMenuController.ClosePanelOnBackKey();
        MainMenuContoller.Instance?.WayBack.Clear();
    }

    static void Flash(TweenScale effect, Action after)
    {
        effect.Node.On = true;
        Play(effect, () =>
        {
            effect.Node.On = false;
            after();
        });
    }

    static void Play(TweenScale effect, Action after)
    {
        effect.Finished = after;
        effect.Replay();
    }

    void CountReward(string about, string which)
    {
        if (RewardData is { rewardType: >= eRewardTypes.RobotCard and <= eRewardTypes.GoldPoint, Gift: var reward })
            reward.Count(about, which, reward.Amount);
    }

    void CountSkip((ePurchaseType Currency, int Amount)? paid)
    {
        const string About = "Skip_Quest";
        string which = Quest.TextId;
        if (paid is not var (currency, price))
            return;
        if (currency == ePurchaseType.FREE)
            Analytics.Send(About, $"{which};FREE");
        else
            Analytics.SendCoins(About,
                MoneyLine.Spent(which, currency == ePurchaseType.GOLD_POINTS ? eRewardTypes.GoldPoint : eRewardTypes.DigiPoint), currency, price);
    }
}
