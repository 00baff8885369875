namespace Clankdown.Game;

/// <summary>Shows the lessons in the ring: the task of the current <see cref="RingLesson"/>, its steps and a hand that shows it. <see cref="FirstFight"/> says when.</summary>
public sealed class FtueIngame : Component
{
    const float CloseDelay = 0.1f;                      // seconds
    const float CameraUp = 0.2f, CameraBack = 0.7f;     // metres

    const string Pointer = "FtueCTA", KeysOfArrow = "=@ui_mouse_drag@ / @ui_arrow_keys@";

    readonly Dictionary<Lesson, Node> AnimTrans = [];
    TickItem[] tickItems = [];
    int _steps;             // of the current task
    string _keysOfTask = "";

    Node TaskParent => Node["Task"];
    Node SkipButton => Node["skip_btn"];
    Label m_TaskMsg => TaskParent.Find<Label>("Text");
    Label Keys => TaskParent.Find<Label>("Keys");
    Grid TickGrid => TaskParent.Find<Grid>("TickGrid");

    /// <summary>That of the running fight; null while there are no lessons.</summary>
    public static FtueIngame? InScene => Node.Named(nameof(FtueIngame))?.Get<FtueIngame>();

    /// <summary>Shows a lesson; null hides the last one.</summary>
    /// <param name="text">The key of what it says.</param>
    public void ShowTask(RingLesson? lesson, string text)
    {
        Cancel(ShowPointer);
        HideAllAnimTransform();
        TaskParent.On = false;
        if (lesson == null)
            return;

        ShowFtueTaskDialog(Texts.Of(text), lesson.Steps, lesson.StepNames);
        _keysOfTask = '=' + lesson.Keys;
        SkipButton.On = lesson.MaySkip;
        AnimTrans.GetValueOrDefault(lesson.Id)?.On = true;
        After(lesson.Pointer, ShowPointer);
    }

    /// <param name="subTasks">How many steps it has.</param>
    /// <param name="steps">The text key of their names, if they have any.</param>
    public void ShowFtueTaskDialog(string text, int subTasks, string steps = "")
    {
        _steps = subTasks;
        TaskParent.On = true;
        m_TaskMsg.Text = text;
        m_TaskMsg.Node.Replay();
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

    /// <summary>Changes what the task says.</summary>
    public void Say(string term)
    {
        string text = Texts.Of(term);
        if (m_TaskMsg.Text == text)
            return;

        m_TaskMsg.Text = text;
        m_TaskMsg.Node.Replay();
    }

    /// <param name="step">Of the task, from 0.</param>
    public void Tick(int step) => tickItems.ElementAtOrDefault(step)?.ShowTick();

    public void RemoveTicks() => Array.ForEach(tickItems, line => line.ResetTick());

    /// <summary>Ticks the task off.</summary>
    public void ShowCompletedFtueTaskDialog()
    {
        TaskParent.On = true;
        Tick(_steps - 1);
    }

    /// <summary>Hides the task that has asked for a special, to make room for the special's name.</summary>
    public void MakeRoom()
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

    /// <summary>Names the keys for what the player is to do now.</summary>
    protected override void OnStep()
    {
        bool isArrowShown = Node.Enclosing<InGameController>().Fight is { QuickTime.IsActive: true };
        string keys = isArrowShown ? KeysOfArrow : _keysOfTask;
        if (Keys.Term != keys)
            Keys.Term = keys;
    }
}
