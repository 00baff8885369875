namespace Clankdown.Game;

/// <summary>The tasks, which can be opened over any screen: a button with a badge, the list of a tier's tasks, and the panel for a tier that is done.</summary>
public sealed partial class QuestMenuController : Component
{
    const string ObjectName = "QuestMenu";

    TasksButton _button = null!;
    Node _backdrop = null!, _blocker = null!, _hand = null!;
    Button _close = null!;
    SlidingPanel _list = null!, _message = null!;
    Node _questInfo = null!, _completedInfo = null!;
    WorksRow btnset1 = null!, btnset2 = null!;
    QuestGiver _giver = null!;

    bool _tierLocked;
    bool _comesByItself;

    /// <summary>Called when the list opens, and when the page below it is visible again.</summary>
    public Action<bool>? Covered;

    /// <summary>The controller of the loaded menu; null in other scenes.</summary>
    public static QuestMenuController? Instance => Node.Named(ObjectName)?.Get<QuestMenuController>();

    /// <summary>Whether the list has opened by itself. Then it only closes after its rewards have been collected.</summary>
    public static bool bAutoOpenPaneActivated => Instance is { _comesByItself: true };

    /// <summary>Whether the list covers the page.</summary>
    public bool isPanelOpened() => _list.Node.On;

    public bool AnyPanelOpened() => _list.Node.On || _message.Node.On;

    /// <summary>Whether a panel is sliding in or out.</summary>
    public bool IsMoving => _list.IsMoving || _message.IsMoving;

    public void ShowQuestMenuButton() => _button.IsShown = true;

    public void HideQuestMenuButtion() => _button.IsShown = _backdrop.On = false;

    /// <summary>Blocks all presses during a transition.</summary>
    public void DisableTouchControl()
    {
        _blocker.On = true;
        StopTelling();
    }

    public void EnableTouchControl() => _blocker.On = false;

    /// <summary>Called when a reward could not be collected: lets the player close the list without it.</summary>
    internal void LetGo()
    {
        _comesByItself = false;
        EnableTouchControl();
    }

    /// <summary>Called when a reward was collected. After the last one the player may close the list.</summary>
    internal void RewardTaken()
    {
        StopTelling();
        if (IsThereAnyQuestRemaining() < 0)
            _comesByItself = false;
        if (_set is { NoOfQuestsWaitingForClaim: 0 })
            _giver.StopAsking();
    }

    /// <param name="tier">The works whose tasks to open. Without one, the works whose ladders were shown last.</param>
    public void OpenQuestPanel(int tier = -1)
    {
        MenuSounds.Play(eSoundName.X5_sfx_quest_transition);
        Covered?.Invoke(true);
        _hand.On = MenuLesson.Did(Lesson.OpenQuests);           // points at the button that closes the list
        MainMenuContoller.Instance?.Page?.HidePanel();

        int shown = tier == -1 ? LadderScreen.Works : tier;
        ChooseTier(shown);
        if (QuestSystem.Instance.GetQuestSection(shown) is not { } section)
            return;

        // only a works with open tasks becomes the active one; a look at another changes nothing
        if (shown > Career.Reached.Works)
            ShowSection(section, $"{Texts.Of("tier_locked_text")}\n\n{Texts.Of($"locked_Tier{section.Section + 1}")}", isLocked: true);
        else if (section.IsCompleted)
            ShowSection(section, DoneText(section));
        else
        {
            QuestSystem.Instance.OpenList(shown);
            ShowList();
            Course.Count("Quests_Clicked", MainMenuContoller.Instance?.CurrentScreenName ?? "");
        }
    }

    /// <summary>Opens the set with rewards to collect, and keeps it open until they are collected.</summary>
    public void AutoOpenQuestPanel()
    {
        _hand.On = false;
        _comesByItself = true;
        Covered?.Invoke(true);
        ShowList();
    }

    public void ClosePanelOnBackKey()
    {
        if (_comesByItself)
            InsistOnCollecting();
        else
            CloseAll();
        MenuSounds.Play(eSoundName.X5_sfx_quest_transition);
    }

    protected override void OnCreate()
    {
        _button = new(Node);
        _backdrop = Node["QuestTransparentBg"];
        _blocker = Node["TouchControlledPanel"];
        _hand = Node["FtueHandAnim"];
        _list = new(Node.Search<TweenPosition>("QuestPanel"), QuestPanelOpened);
        _close = _list.Node.Search<Button>("Close_Btn");
        _message = new(Node.Search<TweenPosition>("SectionCompletedPanel"), QuestCompletedCongralutionsPanelOpened);
        _questInfo = Node["quest_info"];
        _completedInfo = Node["section_completed_quest_info"];
        btnset1 = new(Node["QuestPanel"], TierBtnClicked);
        btnset2 = new(Node["SectionCompletedPanel"], TierBtnClicked);
        _giver = new(Node);
        Node.Above<MainMenuContoller>()?.OffersQuests = ShowButton;
    }

    protected override void OnStep()
    {
        _button.Step();
        _close.IsNext = _hand.On;
    }

    void ShowButton(bool isShown)
    {
        if (isShown)
            ShowQuestMenuButton();
        else
            HideQuestMenuButtion();
    }

    [Press("QuestButtonImage")]
    void QuestButtonClicked() => OpenQuestPanel();

    [Press("QuestPanel")]
    void QuestPanelButtonClicked()
    {
        _hand.On = false;
        if (!_comesByItself)
            CloseAll();
        MenuSounds.Play(eSoundName.X5_sfx_quest_transition);
    }

    [Press("QuestTransparentBg")]
    void QuestTransparentBgAlphaClicked()
    {
        if (!_comesByItself)
            CloseAll();
    }

    [Press("Close_Btn")]
    void Closebutton() => ClosePanelOnBackKey();

    /// <summary>Tells the player to collect the rewards before closing the list, and leads back to them.</summary>
    void InsistOnCollecting()
    {
        PopUpController.Instance.TellWithGuide("quest_claim_reward_notification_title", Texts.Of("quest_claim_reward_notification"));
        int due = Career.Playing.Works;
        if (!_list.IsShown || QuestSystem.OnGoingSet?.Section != due)
            TurnTo(due);
    }

    void TierBtnClicked(int tier) => TurnTo(tier);

    void TurnTo(int tier)
    {
        CloseAll();
        OpenQuestPanel(tier);
    }

    void ChooseTier(int tier)
    {
        btnset1.Choose(tier);
        btnset2.Choose(tier);
    }

    void ShowList()
    {
        LoadQuest();
        _list.Open();
        ShowBackdrop();
    }

    /// <summary>Closes all panels that are open.</summary>
    /// <param name="next">What follows when the list has slid out.</param>
    void CloseAll(Action? next = null)
    {
        Cancel(ShowNPCPanel);
        _giver.Leave();
        Cancel(LeaveDoneList);
        _blocker.On = _list.IsShown || _message.IsShown;
        if (_list.IsShown)
        {
            _afterList = next;
            _list.Close();
        }
        if (_message.IsShown)
            CloseuestCompletedCongralutionsPanel();
    }

    void QuestPanelOpened(bool isIn)
    {
        if (isIn)
            ShowRows();
        else
            LeaveRows();
    }

    void ShowBackdrop()
    {
        if (_backdrop.On)
            return;

        _backdrop.On = true;
        _backdrop.Own<TweenAlpha>().Replay();
    }

    void WriteInfo(Node info, QuestSection section, string lists)
    {
        info.Search<Label>("sectionInfo").Text = $"{Texts.Capitals("tier_text")} {section.Section + 1}";
        info.Search<Label>("setInfo").Text = $"{lists} {section.NoOfQuestSetsCompleted}/{section.NoOfQuestSets}";
    }

    static string ListsText => $" {Currency.GoldColour}{Texts.Capitals("quest_set_text")}[-]";

    static string DoneText(QuestSection section) => Texts.Of("tier_quest_completed_text").Replace("*", (section.Section + 1).ToString());
}
