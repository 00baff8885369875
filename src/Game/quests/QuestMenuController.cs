using System.Numerics;

namespace Clankdown.Game;

/// <summary>The tasks, which can be opened over any screen: a button with a badge, the list of a tier's tasks, and the panel for a tier that is done.</summary>
public sealed partial class QuestMenuController : Component
{
    const string ObjectName = "QuestMenu";

    TasksButton _button = null!;
    SlidingPanel _list = null!, _message = null!;
    WorksRow btnset1 = null!, btnset2 = null!;
    QuestGiver _giver = null!;

    bool _tierLocked;
    bool _comesByItself;

    /// <summary>Called when the list opens, and when the page below it is visible again.</summary>
    public Action<bool>? Covered;

    Node Backdrop => field ??= Node["QuestTransparentBg"];
    Node Blocker => field ??= Node["TouchControlledPanel"];
    Node Hand => field ??= Node["FtueHandAnim"];
    Button Close => field ??= _list.Node.Search<Button>("Close_Btn");
    Node QuestInfo => field ??= Node["quest_info"];
    Node CompletedInfo => field ??= Node["section_completed_quest_info"];

    /// <summary>The controller of the loaded menu; null in other scenes.</summary>
    public static QuestMenuController? Instance => Node.Named(ObjectName)?.Get<QuestMenuController>();

    /// <summary>Whether the list has opened by itself. Then it only closes after its rewards have been collected.</summary>
    public static bool bAutoOpenPaneActivated => Instance is { _comesByItself: true };

    /// <summary>Whether the list covers the page.</summary>
    public bool isPanelOpened() => _list.Node.On;

    public bool AnyPanelOpened() => isPanelOpened() || _message.Node.On;

    /// <summary>Whether a panel is sliding in or out.</summary>
    public bool IsMoving => _list.IsMoving || _message.IsMoving;

    public void ShowQuestMenuButton() => _button.IsShown = true;

    public void HideQuestMenuButtion() => _button.IsShown = Backdrop.On = false;

    /// <summary>Blocks all presses during a transition.</summary>
    public void DisableTouchControl() => Blocker.On = true;

    public void EnableTouchControl() => Blocker.On = false;

    /// <summary>Called when a reward could not be collected: lets the player close the list without it.</summary>
    internal void LetGo()
    {
        _comesByItself = false;
        EnableTouchControl();
    }

    /// <param name="tier">The works whose tasks to open. Without one, the works whose ladders were shown last.</param>
    public void OpenQuestPanel(int tier = -1)
    {
        MenuSounds.Play(eSoundName.X5_sfx_quest_transition);
        Covered?.Invoke(true);
        Hand.On = MenuLesson.Did(Lesson.OpenQuests);           // points at the button that closes the list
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
        Hand.On = false;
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
        _list = new(Node.Search<TweenPosition>("QuestPanel"), QuestPanelOpened);
        _message = new(Node.Search<TweenPosition>("SectionCompletedPanel"), QuestCompletedCongralutionsPanelOpened);
        btnset1 = new(Node["QuestPanel"], TierBtnClicked);
        btnset2 = new(Node["SectionCompletedPanel"], TierBtnClicked);
        _giver = new(Node);
        Node.Above<MainMenuContoller>()?.OffersQuests = ShowButton;
    }

    protected override void OnStep()
    {
        _button.Step();
        Close.IsNext = Hand.On;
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
        Hand.On = false;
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
        _sequel?.Stop();
        Blocker.On = _list.IsShown || _message.IsShown;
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
        if (Backdrop.On)
            return;

        Backdrop.On = true;
        Backdrop.Own<TweenAlpha>().Replay();
    }

    void WriteInfo(Node info, QuestSection section, string lists)
    {
        info.Search<Label>("sectionInfo").Text = $"{Texts.Capitals("tier_text")} {section.Section + 1}";
        info.Search<Label>("setInfo").Text = $"{lists} {section.NoOfQuestSetsCompleted}/{section.NoOfQuestSets}";
    }

    static string ListsText => $" {Currency.GoldColour}{Texts.Capitals("quest_set_text")}[-]";

    static string DoneText(QuestSection section) => Texts.Of("tier_quest_completed_text").Replace("*", (section.Section + 1).ToString());


    // When all lists of a tier are done, a panel says so. The same panel explains locked tiers.

    public void OpenQuestCompletedCongralutionsPanel() => _message.Open();
    public void CloseuestCompletedCongralutionsPanel() => _message.Close();

    void Congratulate()
    {
        Node panel = Node["congratulation_panel"];
        panel.On = true;
        foreach (string effect in (string[])["congratulation_vfx", "congratulation_vfx_loop"])
            panel[effect].On = true;
        if (Content.Make("Prefabs/quest_congrats_txt", panel) is { } text)
        {
            text.Name = "quest_congrats_txt";
            text.Position = Vector3.Zero;
            text.Find<Label>("text").Text = Texts.Of("quest_set_completed_text");
        }
        MenuSounds.Play(eSoundName.X5_sfx_quest_complete);
        if (QuestSystem.OnGoingSection is { } section)
            WriteInfo(QuestInfo, section, ListsText);
    }

    void StopCongratulating()
    {
        Node panel = Node["congratulation_panel"];
        panel.On = false;
        panel.Find("quest_congrats_txt")?.Destroy();
    }

    bool IsWorksDone => QuestSystem.Instance.GetQuestSection(_set?.Section ?? -1)?.IsCompleted == true;

    void OpenSectionCompletedCongatsPanel()
    {
        if (QuestSystem.OnGoingSection is not { } section)
            return;

        ShowSection(section, DoneText(section));
        WriteInfo(CompletedInfo, section, Texts.Of("quest_text"));
    }

    void ShowSection(QuestSection section, string message, bool isLocked = false)
    {
        _tierLocked = isLocked;
        _message.Node.Search<Label>("congrats_txt").Text = message;
        WriteInfo(CompletedInfo, section, ListsText);
        OpenQuestCompletedCongralutionsPanel();
        ShowBackdrop();
    }

    /// <summary>Lets the panel grow to the height of the list when it has slid in, and makes it small again when it has slid out.</summary>
    internal void AnimateSectionCompletedPanelBg(bool expand)
    {
        foreach (TweenHeight part in _message.Node.All<TweenHeight>(off: true))
        {
            part.Reset();
            if (expand)
                part.PlayForward();
        }
    }

    void QuestCompletedCongralutionsPanelOpened(bool isIn)
    {
        MenuSounds.Play(eSoundName.X5_sfx_quest_transition);
        EnableTouchControl();
        _message.Node["congratulation_vfx_loop"].On = isIn && !_tierLocked;
        AnimateSectionCompletedPanelBg(isIn);
        TweenScale info = CompletedInfo.Own<TweenScale>();
        if (isIn)
        {
            MenuSounds.Play(eSoundName.X5_sfx_quest_complete);
            info.PlayForward();
            return;
        }
        info.PlayReverse();
        Backdrop.On = _list.IsShown;
    }
}
