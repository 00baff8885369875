namespace Clankdown.Game;

/// <summary>
/// The onboarding: leads a new player through the menu between the first fights. Screens begin the next lesson with <see cref="Course.Begin"/>, and this class shows it;
/// those in the ring are shown by <see cref="FtueIngame"/>.
/// </summary>
public sealed class FtueController : Component
{
    internal const string RecordKey = "FtueData", Separator = "|||";

    /// <summary>The node of <see cref="FtueMenu"/> that was shown last: a line, or a control.</summary>
    public string Shown = "";

    public static FtueController Instance => One<FtueController>("FtueController", survives: true);

    /// <summary>The loaded menu, and the hints over it; null during a fight.</summary>
    public MainMenuContoller? m_MainMenuController { get => field is { Alive: true } ? field : null; private set; }
    public FtueMenu? m_FtueMenu { get => field is { Alive: true } ? field : null; private set; }

    /// <summary>Reads the saved lesson, if there is one.</summary>
    public bool LoadFromPrefs()
    {
        string record = Prefs.GetText(RecordKey);
        if (record.Split(Separator) is not [var chapter, var lesson, ..])
            return false;

        if (!TryRead(chapter, out FTUE_CHECKPOINT checkpoint) || !TryRead(lesson, out FTUE_CHECKPOINT_STATES state))
        {
            Log.Error($"{RecordKey} is \"{record}\", which is no place in the tutorial.");
            return false;
        }
        Course.Now.Lesson = LessonPlace.At(checkpoint, state);
        return true;
    }

    public override string ToString() => $"{(int)Course.Now.Lesson.Chapter}{Separator}{(int)Course.Now.Lesson.State}";

    /// <summary>Called when the menu has opened.</summary>
    public void SetMenuController(MainMenuContoller menu)
    {
        m_MainMenuController = menu;
        m_FtueMenu = Node.Named(nameof(FtueMenu))?.Get<FtueMenu>();
        if (!Course.IsActive)
            m_FtueMenu?.Node.On = false;
        if (QuestMenuController.Instance is { } quests)
            quests.Covered = HideBehind;
    }

    /// <summary>Called when the menu closes. Drops the references to it, so that it does not stay in memory.</summary>
    public void LeaveMenu()
    {
        m_MainMenuController = null;
        m_FtueMenu = null;
    }

    /// <summary>Called when Escape is pressed. Leads back to the previous lesson, and from the first one to the works, where a press leads to the lesson again.</summary>
    public void GoBack()
    {
        if (MenuLesson.Now?.Back is { } before)
            Course.Begin(before);
        else if (Course.Now.Lesson is Lesson.LeaveTeam or Lesson.LeaveWorkbench)
            m_FtueMenu?.LeaveAsAsked();
        else if (m_MainMenuController is { Page: { } page } menu)
        {
            if (menu.CurrentScreenName == MenuScreenNames.PREFIGHT_SCREEN)
                StopTalking();
            page.DeviceBackKeyPressed();
        }
    }

    protected override void OnEnable()
    {
        Hear(() => ref PlayTypeEffect.TextFinished, TypingFinished);
        Hear(() => ref Course.Now.Showing, _ => ShowLesson());
        Hear(() => ref Course.Now.ChapterDone, StopTalking);
        Hear(() => ref Debut.Covered, HideBehind);
    }

    /// <summary>Takes over the place that an older version has saved, once.</summary>
    protected override void OnStart()
    {
        LoadFromPrefs();
        Prefs.Delete(RecordKey);
    }

    void ShowLesson()
    {
        Cancel(ProcessMenuCTAEvent);
        if (m_MainMenuController is { } menu && m_FtueMenu is { } hints && MenuLesson.Now is { } lesson)
            Begin(lesson, menu, hints);
    }

    void Begin(MenuLesson lesson, MainMenuContoller menu, FtueMenu hints)
    {
        if (lesson.Id == Lesson.OpenQuests && PlayerGameData.Instance.OwnedRobotCardNameList.Count > Garage.TeamSize)
        {
            Course.Begin(Lesson.OpenTeam);          // already bought, but the game was closed right after it
            return;
        }
        if (lesson.Fight is { } fight)
            Career.ChooseFight(new(0, 0, fight));
        if (lesson.Page != "" && menu.CurrentScreenName != lesson.Page)
            menu.PushScreen(lesson.Page, updateList: false);
        if (!lesson.WaitsForPage)
            hints.Begin(lesson);
        if (lesson.OnPageAfter > 0)
            After(lesson.OnPageAfter, () => UsePage(lesson));
        else
            UsePage(lesson);
        if (lesson.Dimmed == Dimmed.Never)
            hints.HideBG();
    }

    void UsePage(MenuLesson lesson)
    {
        if (Course.IsAt(lesson.Id) && m_MainMenuController is { } menu && m_FtueMenu is { } hints)
            lesson.OnPage?.Invoke(menu, hints);
    }

    void StopTalking()
    {
        Cancel(ProcessMenuCTAEvent);
        m_FtueMenu?.HideMenuFtue();
    }

    /// <summary>Hides the tutorial while the list of quests or a new robot covers the screen.</summary>
    void HideBehind(bool isCovered)
    {
        if (Course.IsActive)
            m_FtueMenu?.Node.On = !isCovered;
    }

    /// <summary>Called when a line is complete. Shows what the player can do now.</summary>
    void TypingFinished()
    {
        if (m_FtueMenu is not { } hints || m_MainMenuController is not { } menu || MenuLesson.Now is not { } lesson)
            return;

        hints.Show(lesson.Id, lesson.Control, alone: false);
        After(lesson.Pointer, ProcessMenuCTAEvent);
        if (lesson.Dimmed != Dimmed.Always)
            hints.HideBG();
        lesson.AfterLine?.Invoke(menu);
    }

    void ProcessMenuCTAEvent() => m_FtueMenu?.MakeStateCTAActive(Course.Now.Lesson);

    static bool TryRead<T>(string number, out T value) where T : struct, Enum
    {
        bool isNumber = int.TryParse(number, out int read);
        value = (T)Enum.ToObject(typeof(T), read);
        return isNumber && Enum.IsDefined(value);
    }
}
