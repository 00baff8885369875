using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The tasks, over any page of the menu: a button with a badge, and two panels. One is the list of tasks; the other speaks for a works that has none for the player.
/// They open when the player looks at a works (<see cref="OpenQuestPanel"/>). A list that is done is followed by the next one (<see cref="FollowUp"/>).
/// </summary>
public sealed class QuestMenuController : Component
{
    const string ObjectName = "QuestMenu";
    const float SpeakerDelay = 0.3f, SecondsToReadReward = 1.3f, SecondsToReadPraise = 2;

    static readonly Vector3 BelowTarget = new(10, -52, 0);          // so that the fingertip is at its edge

    TasksButton _button = null!;
    TaskList _list = null!;
    WorksMessage _message = null!;
    QuestGiver _giver = null!;

    Routine? _followUp;             // of the last task that was collected or skipped

    internal MainMenuContoller Menu => Node.Enclosing<MainMenuContoller>();
    Node Backdrop => Node["QuestTransparentBg"];
    Node Blocker => Node["TouchControlledPanel"];
    Node Hand => Node["FtueHandAnim"];
    Button Close => _list.Node.Find<Button>("Close_Btn");

    /// <summary>The controller of the loaded menu; null in other scenes.</summary>
    public static QuestMenuController? Instance => Node.Named(ObjectName)?.Get<QuestMenuController>();

    /// <summary>The tasks on the list.</summary>
    public List<Quest> Tasks => _list.Set?.QuestList ?? [];

    /// <summary>Whether a panel is sliding in or out.</summary>
    public bool IsMoving => _list.IsMoving || _message.IsMoving;

    /// <summary>Whether the list covers the page.</summary>
    public bool isPanelOpened() => _list.Node.On;

    public bool AnyPanelOpened() => isPanelOpened() || _message.Node.On;

    /// <summary>Shows or hides the button that opens the list.</summary>
    public void ShowButton(bool isShown)
    {
        _button.IsShown = isShown;
        if (!isShown)
            Backdrop.On = false;
    }

    /// <summary>Blocks all presses during a transition.</summary>
    public void DisableTouchControl() => Blocker.On = true;

    public void EnableTouchControl() => Blocker.On = false;

    protected override void OnCreate()
    {
        _button = new(this);
        _list = new(Node, TierBtnClicked, EndTransition);
        _message = new(Node, TierBtnClicked, EndTransition);
        _giver = new(Node);
    }

    protected override void OnStep()
    {
        _button.Step();
        if (Hand.On)
            Point();
    }


    // opening

    /// <summary>The player looks at the tasks of a works.</summary>
    /// <param name="tier">From 0. Without one, the works whose ladders are shown, or else the one that is being played.</param>
    public void OpenQuestPanel(int? tier = null)
    {
        MenuSounds.Play(eSoundName.X5_sfx_quest_transition);
        Hand.On = MenuLesson.Did(Lesson.OpenQuests);
        LadderScreen? ladders = Menu.Page as LadderScreen;
        ladders?.QuestInfoClicked();        // the player has found the tasks

        QuestSection works = QuestSystem.Instance.GetQuestSection(tier ?? ladders?.Works ?? Career.Playing.Works)!;
        if (works.IsCompleted || works.Section > Career.Reached.Works)
        {
            ShowMessage(works);
            return;
        }
        QuestSystem.Instance.OpenList(works.Section);           // a mere look at other works leaves the open list as it is
        ShowList();
        Statistics.Note("Quests_Clicked", Statistics.Page);
    }

    void ShowList()
    {
        _list.Show(QuestSystem.OnGoingSection!, QuestSystem.OnGoingSet!, then: () => After(SpeakerDelay, ShowNPCPanel));
        ShowBackdrop();
    }

    void ShowMessage(QuestSection works, bool isNews = false)
    {
        _message.Show(works, isNews);
        ShowBackdrop();
    }

    void ShowBackdrop()
    {
        if (Backdrop.On)
            return;

        Backdrop.On = true;
        Backdrop.Own<TweenAlpha>().Replay();
    }

    /// <summary>Called when a panel has slid in or out.</summary>
    void EndTransition()
    {
        EnableTouchControl();
        Backdrop.On = AnyPanelOpened();
    }

    /// <summary>In its lesson, a hand points at what to press next: a reward to collect, or else the button that closes the list.</summary>
    void Point()
    {
        Node? reward = _list.FirstToCollect;
        Hand.World = (reward ?? Close.Node).World;
        Hand.Position += BelowTarget;
        Hand["ftue_tap_to_continue"].On = Close.IsNext = reward == null;
    }


    // a task is done

    /// <summary>Called when a row's reward was collected, or its task skipped.</summary>
    public void GoOnAfter(QuestItem row)
    {
        _followUp?.Stop();
        _followUp = Run(FollowUp(row));
    }

    /// <summary>
    /// Shows what was collected. No row moves meanwhile, so that the player can collect one reward after the other: then the next follow-up replaces this one.
    /// After the last task comes the next list, or the message that the works is done.
    /// </summary>
    IEnumerable<Wait> FollowUp(QuestItem row)
    {
        bool isLast = _list.Next < 0;
        if (_list.Set!.NoOfQuestsWaitingForClaim == 0)
            _giver.StopAsking();
        if (row.Quest.State == Quest.QuestState.QuestSkipped)
        {
            DisableTouchControl();
            yield return row.Flash();
            if (isLast)
                ShowQuestOutroText();
            else
                Unfold(_list.Next);
            EnableTouchControl();
        }
        else
        {
            DropDownNotification.Instance.Withdraw("quest_notification2");
            row.Card.ShowClaimed();
            yield return row.Flash();
            yield return Wait.Seconds(SecondsToReadReward);
        }
        if (!isLast)
            yield break;

        QuestSection works = QuestSystem.OnGoingSection!;
        if (!works.IsCompleted)
            _list.Congratulate(works);
        yield return Wait.Seconds(SecondsToReadPraise);
        CloseAll(then: works.IsCompleted ? () => ShowMessage(works, isNews: true) : ShowList);
    }

    /// <summary>Unfolds a row, and folds the one that was open.</summary>
    public void Unfold(int row) => _list.Unfold(row);

    /// <summary>Lets the character who gave the list comment on it.</summary>
    public void ShowNPCPanel() => _giver.Talk(_list.Set!, isPayWaiting: TasksButton.Due > 0);

    /// <summary>Called when the last task was skipped.</summary>
    public void ShowQuestOutroText() => _giver.SayGoodbye(_list.Set!);


    // closing

    [Press("Close_Btn"), Press("QuestPanel")]
    public void ClosePanelOnBackKey()
    {
        CloseAll();
        MenuSounds.Play(eSoundName.X5_sfx_quest_transition);
    }

    /// <summary>Closes all panels that are open.</summary>
    /// <param name="then">What follows when the list has slid out.</param>
    void CloseAll(Action? then = null)
    {
        Cancel(ShowNPCPanel);
        _giver.Leave();
        _followUp?.Stop();
        Hand.On = Close.IsNext = false;
        _list.SlideOut(then);
        _message.SlideOut();
        Blocker.On = IsMoving;
    }

    [Press("QuestTransparentBg")] void QuestTransparentBgAlphaClicked() => CloseAll();
    [Press("QuestButtonImage")] void QuestButtonClicked() => OpenQuestPanel();

    /// <summary>One of the buttons in the panels: turns to the tasks of its works.</summary>
    void TierBtnClicked(int tier)
    {
        CloseAll();
        OpenQuestPanel(tier);
    }
}
