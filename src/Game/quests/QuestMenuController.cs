namespace Clankdown.Game;

/// <summary>The tasks over any menu: a button with a badge, the list of a works' tasks, and what is said when all of a works are done.</summary>
public sealed partial class QuestMenuController : Component
{
    const string ObjectName = "QuestMenu";
    const float BesideBar = 76;         // half its width and a gap

    Node m_QuestButton = null!, m_Badge = null!, m_Backdrop = null!, m_Blocker = null!, m_Hand = null!;
    Label m_BadgeText = null!;
    TweenPosition m_QuestPanel = null!, m_SectionCompletedPanel = null!;
    TweenHeight m_PanelBg = null!;
    Node m_QuestInfo = null!, m_CompletedInfo = null!;

    bool m_PanelOpen, m_CongratsPanelOpen, m_TierLocked;

    /// <summary>That of the loaded menu; none in other scenes.</summary>
    public static QuestMenuController? Instance => Node.Named(ObjectName)?.Get<QuestMenuController>();
    public static QuestMenuController? instance => Instance;

    /// <summary>The list has opened by itself and wants its rewards to be collected before it closes.</summary>
    public static ref bool bAutoOpenPaneActivated => ref App.State<Data>().IsInsisting;

    /// <summary>It stands there or is on its way in.</summary>
    bool IsListShown => m_QuestPanel.Enabled ? m_QuestPanel.Forward : m_PanelOpen;
    bool IsSectionShown => m_SectionCompletedPanel.Enabled ? !m_SectionCompletedPanel.Forward : m_CongratsPanelOpen;

    static GameProgressionController Career => GameProgressionController.Instance;

    public bool isPanelOpened() => m_PanelOpen;
    public bool IsAutoOpenPaneActivated() => bAutoOpenPaneActivated;
    public bool AnyPanelOpened() => m_PanelOpen || m_CongratsPanelOpen;

    public void ShowQuestMenuButton() => m_QuestButton.On = true;

    public void HideQuestMenuButtion() => m_QuestButton.On = m_Backdrop.On = false;

    /// <summary>Nothing can be pressed while one step follows the other.</summary>
    public void DisableTouchControl() => m_Blocker.On = true;
    public void EnableTouchControl() => m_Blocker.On = false;

    /// <summary>Reads a reward's text; none when it is no reward.</summary>
    public static QuestRewardData? ProcessQuestRewardData(string reward) =>
        JsonValues.Decode(reward)?.PartOf("REWARD") is { } values ? QuestRewardData.Read(values) : null;

    /// <summary>All quests of a set are done or wait to be collected.</summary>
    public bool isThisSetReadyToClaimed(QuestSet? set, int tier) =>
        set is { IsCompleted: false } && set.sectionId == tier
        && set.questList.TrueForAll(quest => quest.State is Quest.QuestState.QuestSkipped or Quest.QuestState.QuestCompleted or Quest.QuestState.QuestWaitingForClaim);

    /// <summary>Opens the tasks of a works; without a number those of the works that was chosen last, or is played.</summary>
    public void OpenQuestPanel(int tier = -1)
    {
        m_TierLocked = false;
        Globals.PlayMenuSound(eSoundName.X5_sfx_quest_transition);
        m_Hand.On = false;
        if (Globals.IsFTUEActive)
            ProcessFtueStates();
        if (MainMenuContoller.Instance is { CurrentScreenName: MenuScreenNames.LADDER_SELECTION_SCREEN } menu)
            menu.HideLadderScreenQuestInfo();

        int shown = tier != -1 ? tier : Career.m_TempSelectedTier != -1 ? Career.m_TempSelectedTier : Career.CurrentTierNumber;
        QuestSystem.Instance.ActivateSection(shown, true);
        ChooseTier(shown);
        if (QuestSystem.Instance.GetQuestSection(shown) is not { } section)
            return;

        if (section.IsCompleted || QuestSystem.OnGoingSection == null)
            ShowSection(section, DoneText(section));
        else if (tier != -1 && PlayerGameData.Instance.m_UnlockedTier < tier)
            ShowSection(section, $"{Texts.Of("tier_locked_text")}\n{Texts.Of($"locked_Tier{section.Section + 1}")}", isLocked: true);
        else
        {
            ShowList();
            if (!Globals.IsFTUEActive)
                QNPluginsManager.SendAnalyticsEvent("Quests_Clicked", MainMenuContoller.Instance?.CurrentScreenName ?? "");
        }
    }

    /// <summary>Opens the set that is due and keeps it open until it is collected.</summary>
    public void AutoOpenQuestPanel()
    {
        m_Hand.On = false;
        ShowLesson(false);
        bAutoOpenPaneActivated = true;
        ShowList();
    }

    /// <summary>Who is asked to collect first cannot leave.</summary>
    public void ClosePanelOnBackKey()
    {
        BaseScreen.PlayTap();
        if (bAutoOpenPaneActivated)
            PopUpController.Instance.TellWithGuide("quest_claim_reward_notification_title", Texts.Of("quest_claim_reward_notification"));
        else
            CloseAll();
        Globals.PlayMenuSound(eSoundName.X5_sfx_quest_transition);
    }

    protected override void OnCreate()
    {
        Globals.CurrentQuestListInfo.Clear();
        m_QuestButton = Child("QuestButton");
        m_BadgeText = Child("quest_badge_count").Get<Label>()!;
        m_Badge = m_BadgeText.Node.Parent!;
        (m_Backdrop, m_Blocker, m_Hand) = (Child("QuestTransparentBg"), Child("TouchControlledPanel"), Child("FtueHandAnim"));
        m_QuestPanel = Child("QuestPanel").Get<TweenPosition>()!;
        m_QuestPanel.Finished = QuestPanelOpened;
        m_SectionCompletedPanel = Child("SectionCompletedPanel").Get<TweenPosition>()!;
        m_SectionCompletedPanel.Finished = QuestCompletedCongralutionsPanelOpened;
        m_PanelBg = Child("panel_bg").Get<TweenHeight>()!;
        (m_QuestInfo, m_CompletedInfo) = (Child("quest_info"), Child("section_completed_quest_info"));
        (btnset1, btnset2) = (TierButtons("QuestPanel"), TierButtons("SectionCompletedPanel"));
        FindSpeakers();
        m_Badge.On = m_QuestButton.On = m_QuestPanel.Node.On = m_SectionCompletedPanel.Node.On = false;
    }

    protected override void OnDestroy() => bAutoOpenPaneActivated = false;

    protected override void OnStep()
    {
        if (!m_QuestButton.Active)
            return;
        FollowBar();
        int due = CountBadge();
        m_Badge.On = due > 0;
        if (due > 0)
            m_BadgeText.Text = due.ToString(Globals.ci);
    }

    /// <summary>Tasks that wait to be collected, and the day's exhibition if it does.</summary>
    static int CountBadge() => QuestSystem.OnGoingSet is not { } set ? 0
        : set.NoOfQuestsWaitingForClaim + (DailyExhibitionSystem.instance.currentExhibition is { IsWaitingForClaim: true } && !Globals.IsFTUEActive ? 1 : 0);

    /// <summary>The button closes the row of the top bar, however many stand there and wherever a wide window puts them.</summary>
    void FollowBar()
    {
        if (MainMenuContoller.Instance?.obj_UserDataScreen.Node.Find("TopLeft")!.All<HitBox>().LastOrDefault() is { } last)
            m_QuestButton.World = m_QuestButton.World with { X = last.Shown.High.X + BesideBar };
    }

    [Press("QuestButtonImage")]
    void QuestButtonClicked() => OpenQuestPanel();

    [Press("QuestPanel")]
    void QuestPanelButtonClicked()
    {
        m_Hand.On = false;
        if (!bAutoOpenPaneActivated)
            CloseAll();
        Globals.PlayMenuSound(eSoundName.X5_sfx_quest_transition);
    }

    [Press("QuestTransparentBg")]
    void QuestTransparentBgAlphaClicked()
    {
        if (!bAutoOpenPaneActivated)
            CloseAll();
    }

    [Press("Close_Btn")]
    void Closebutton() => ClosePanelOnBackKey();

    void ShowList()
    {
        LoadQuest();
        m_QuestPanel.Node.On = true;
        m_QuestPanel.PlayForward();
        ShowBackdrop();
    }

    /// <summary>Whatever is open moves out.</summary>
    void CloseAll()
    {
        HideSpeaker();
        m_Blocker.On = IsListShown || IsSectionShown;
        if (IsListShown)
            m_QuestPanel.PlayReverse();
        if (IsSectionShown)
            CloseuestCompletedCongralutionsPanel();
    }

    void QuestPanelOpened()
    {
        if (m_QuestPanel.Forward)
            ShowRows();
        else
            LeaveRows();
    }

    void ShowBackdrop()
    {
        if (m_Backdrop.On)
            return;
        m_Backdrop.On = true;
        m_Backdrop.Get<TweenAlpha>()!.Replay();
    }

    void WriteInfo(Node info, QuestSection section, string lists)
    {
        info.Search<Label>("sectionInfo").Text = $"{Texts.Capitals("tier_text")} {section.Section + 1}";
        info.Search<Label>("setInfo").Text = $"{lists} {section.NoOfQuestSetsCompleted}/{section.NoOfQuestSets}";
    }

    static string ListsText => $"{Globals.gold_color}{Texts.Capitals("quest_set_text")}[-]";

    static string DoneText(QuestSection section) => Texts.Of("tier_quest_completed_text").Replace("*", (section.Section + 1).ToString(Globals.ci));

    Node Child(string name) => Node.Search(name)!;

    sealed class Data
    {
        public bool IsInsisting;
    }
}
