namespace Clankdown.Game;

/// <summary>Shows the lessons in the ring: the task of the current <see cref="RingLesson"/>, its steps and a hand that shows it, until the player has done it.</summary>
public sealed class FtueIngame : Component
{
    const float BetweenTasks = 1, Introduction = 2;     // seconds
    const float CloseDelay = 0.1f;
    const float SecondsToDrag = 0.4f;                   // after this time, a press on the arrow was a click and not the beginning of a drag
    const float CameraUp = 0.2f, CameraBack = 0.7f;     // metres
    const int StepsOfLightCombo = 4;                    // three blows, then the arrow
    const int None = -1;

    const string Pointer = "FtueCTA", KeysOfArrow = "=@ui_mouse_drag@ / @ui_arrow_keys@";

    readonly Dictionary<Lesson, Node> AnimTrans = [];
    TickItem[] tickItems = [];
    int _steps;             // of the current task
    int _blow = None;       // the last one of the player's combo, from 0
    string _keysOfTask = "";

    Node TaskParent => Node["Top/Task"];
    Node SkipButton => Node["BottomRight/skip_btn"];
    Label m_TaskMsg => TaskParent.Find<Label>("Text");
    Label Keys => TaskParent.Find<Label>("Keys");
    Grid TickGrid => TaskParent.Find<Grid>("TickGrid");

    /// <summary>That of the running fight; null while there are no lessons.</summary>
    public static FtueIngame? InScene => Node.Named(nameof(FtueIngame))?.Get<FtueIngame>();

    InGameController Screens => Node.Enclosing<InGameController>();
    internal FirstFight Lessons => field ??= new(Screens.Fight, this);
    HUDScreen? Hud => Screens.m_objHUDScreen;

    /// <summary>The first bell: begins the lessons. The bench and the special meter stay hidden until they are explained.</summary>
    public void Begin()
    {
        Course.Now.Lesson = Lesson.LightBlow;
        Hud?.Own.Team.HideForLesson();
        Hud?.HideSpBarInFTUE();
        Lessons.BeginLesson();
    }


    // a task, from its beginning to the next

    /// <summary>Shows the current lesson.</summary>
    /// <param name="hasMissed">Whether it starts again, because the player has let the event of a special pass.</param>
    public void ShowTask(bool hasMissed)
    {
        Cancel(ShowPointer);
        HideAllAnimTransform();
        if (RingLesson.Now is not { } lesson)
            return;

        ShowFtueTaskDialog(Texts.Of(hasMissed ? lesson.Missed : lesson.Text), lesson.Steps, lesson.StepNames);
        _keysOfTask = '=' + lesson.Keys;
        SkipButton.On = lesson.MaySkip;
        AnimTrans.GetValueOrDefault(lesson.Id)?.On = true;
        After(lesson.Pointer, ShowPointer);
        if (lesson.Introduces == null || Hud == null)
            return;

        lesson.Introduces(Hud);
        After(Introduction, GoOn);
    }

    /// <param name="subTasks">How many steps it has.</param>
    /// <param name="steps">The text key of their names, if they have any.</param>
    public void ShowFtueTaskDialog(string text, int subTasks, string steps = "")
    {
        _steps = subTasks;
        _blow = None;                   // the combo of the last task may not have ended yet
        TaskParent.On = true;
        Say(text);
        string[] names = steps == "" ? [] : Texts.Of(steps).Split(',');
        for (int i = 0; i < tickItems.Length; i++)
        {
            tickItems[i].Node.On = i < subTasks;
            if (i < subTasks)
                tickItems[i].StartIntro(names.ElementAtOrDefault(i) ?? "");
        }
        TickGrid.Reposition();
    }

    void ShowPointer() => AnimTrans.GetValueOrDefault(Course.Now.Lesson)?.Search(Pointer)?.On = true;

    void GoOn()
    {
        Course.Now.Lesson++;
        CloseDialog();
    }

    /// <summary>The player has done the task. The next one follows.</summary>
    public void TickTask()
    {
        ShowCompletedFtueTaskDialog();
        HideAllAnimTransform();
        After(BetweenTasks, CloseDialog);
    }

    /// <summary>Ticks the task off.</summary>
    public void ShowCompletedFtueTaskDialog()
    {
        TaskParent.On = true;
        tickItems.ElementAtOrDefault(_steps - 1)?.ShowTick();
    }

    /// <summary>Closes the task, and shows the next one.</summary>
    public void CloseDialog()
    {
        TaskParent.On = false;
        Lessons.BeginLesson();
    }

    [Press("skip_btn")]
    public void SkipBtnPressed()
    {
        if (!Lessons.IsReadyToAct || RingLesson.Now is not { MaySkip: true } lesson)
            return;

        TaskStatistics.NoteSkipped(lesson.Id);
        Course.Now.Lesson++;
        Lessons.BeginLesson();
    }

    /// <summary>Called when the player's special begins. Hides the task that has asked for it, to make room for the special's name.</summary>
    public void BeginSpecial()
    {
        HideAllAnimTransform();
        CloseDialogWithoutCallback();
    }

    public void CloseDialogWithoutCallback() => After(CloseDelay, () => TaskParent.On = false);

    public void HideAllAnimTransform()
    {
        foreach (Node lesson in AnimTrans.Values)
            lesson.On = lesson[Pointer].On = false;
    }

    void Say(string text)
    {
        m_TaskMsg.Text = text;
        m_TaskMsg.Node.Replay();
    }


    // the steps of a combo

    /// <summary>Whether the player has begun the combo that the task asks for.</summary>
    public bool IsInCombo => _blow != None;

    bool HasOnlyArrowLeft => _steps == StepsOfLightCombo && _blow == StepsOfLightCombo - 2;

    /// <summary>Ticks a blow of a combo off. If it begins a new combo, removes the ticks of the last one.</summary>
    /// <param name="place">In the combo, from 0.</param>
    public void TickBlow(int place)
    {
        if (place <= _blow)
            RemoveTicks();
        _blow = place;
        if (_steps > 1)
            tickItems.ElementAtOrDefault(place)?.ShowTick();
    }

    /// <summary>The player was too slow for the next blow of a combo, or has missed the arrow: says which.</summary>
    public void EndCombo()
    {
        Say(Texts.Of(HasOnlyArrowLeft ? "ui_lesson_late" : "ui_lesson_faster"));
        _blow = None;
        RemoveTicks();
    }

    /// <summary>Called when the player presses the arrow at the end of a combo. If no drag follows, the arrow is explained.</summary>
    public void ExplainArrow() => After(SecondsToDrag, SayArrow);

    void SayArrow()
    {
        string text = Texts.Of(App.Current.Input.IsByMouse ? "ui_lesson_arrow" : "ui_lesson_arrow_key");
        if (HasOnlyArrowLeft && m_TaskMsg.Text != text)
            Say(text);
    }

    void RemoveTicks() => Array.ForEach(tickItems, line => line.ResetTick());


    protected override void OnCreate()
    {
        for (Lesson lesson = Lesson.LightBlow; lesson <= Lesson.ThirdSpecial; lesson++)
            if (Node.Search($"{lesson}") is { } found)
                AnimTrans[lesson] = found;
        tickItems = [.. TickGrid.Node.Children.Select((line, i) => new TickItem(line, i + 1))];
        TaskParent.On = SkipButton.On = false;
        HideAllAnimTransform();
    }

    /// <summary>The task covers part of the ring: the camera looks higher and stands farther back, so that heads stay visible, also of robots that jump.</summary>
    protected override void OnStart()
    {
        if (GameCamera.InScene is not { } camera)
            return;

        camera.yOffset += CameraUp;
        camera.rMin += CameraBack;
    }

    /// <summary>Tells who plays with keys that only arrow keys follow an arrow. Enter presses the skip button, because buttons have no keyboard focus during a fight.</summary>
    protected override void OnStep()
    {
        if (Screens.Fight is { IsDecided: false })
            Lessons.Step();
        bool isArrowShown = Screens.Fight is { QuickTime.IsActive: true };
        if (isArrowShown && !App.Current.Input.IsByMouse)
            SayArrow();
        string keys = isArrowShown ? KeysOfArrow : _keysOfTask;
        if (Keys.Term != keys)
            Keys.Term = keys;
        if (SkipButton.On && App.Current.Input.Pressed(Key.Enter))
            SkipBtnPressed();
    }
}
