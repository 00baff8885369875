namespace Clankdown.Game;

/// <summary>
/// The onboarding: leads a new player through the menu between the first fights. <see cref="MenuLesson"/> says which lesson follows, and this class shows it;
/// those in the ring are shown by <see cref="FtueIngame"/>.
/// </summary>
public sealed class FtueController : Component
{
    public static FtueController Instance => One<FtueController>("FtueController");

    /// <summary>The loaded menu, and the hints over it; null during a fight.</summary>
    public MainMenuContoller? m_MainMenuController { get => field is { Alive: true } ? field : null; private set; }
    public FtueMenu? m_FtueMenu { get => field is { Alive: true } ? field : null; private set; }

    /// <summary>Called when the menu has opened.</summary>
    public void SetMenuController(MainMenuContoller menu)
    {
        m_MainMenuController = menu;
        m_FtueMenu = Node.Named(nameof(FtueMenu))?.Get<FtueMenu>();
        if (!Course.IsActive)
            m_FtueMenu?.Node.On = false;
    }

    /// <summary>Called when the menu closes. Drops the references to it, so that it does not stay in memory.</summary>
    public void LeaveMenu()
    {
        m_MainMenuController = null;
        m_FtueMenu = null;
    }

    /// <summary>Hides whatever the tutorial shows.</summary>
    internal void StopTalking()
    {
        Cancel(ShowPointer);
        m_FtueMenu?.HideMenuFtue();
    }

    protected override void OnEnable()
    {
        Hear(TypeEffect.Finished, TypingFinished);
        Hear(Course.Showing, _ => ShowLesson());
    }

    /// <summary>Hides the tutorial while the list of quests or a new robot covers the screen.</summary>
    protected override void OnStep()
    {
        if (Course.IsActive)
            m_FtueMenu?.Node.On = QuestMenuController.Instance?.AnyPanelOpened() != true && NewRobotPresentation.Now == null;
    }

    void ShowLesson()
    {
        Cancel(ShowPointer);
        if (m_MainMenuController is { } menu && m_FtueMenu is { } hints && MenuLesson.Now is { } lesson)
            Begin(lesson, menu, hints);
    }

    void Begin(MenuLesson lesson, MainMenuContoller menu, FtueMenu hints)
    {
        if (lesson.Fight is { } fight)
            Career.Playing = new(0, 0, fight);
        if (lesson.Page is { } page && !page.IsInstanceOfType(menu.Page))
        {
            menu.Open(page, updateList: false);
            menu.WayBack.Clear();           // the lesson says where Escape leads
        }
        if (!lesson.WaitsForPage)
            hints.Begin(lesson);
        if (lesson.OnPageAfter > 0)
            After(lesson.OnPageAfter, () => UsePage(lesson));
        else
            UsePage(lesson);
    }

    void UsePage(MenuLesson lesson)
    {
        if (Course.IsAt(lesson.Id) && m_MainMenuController is { } menu && m_FtueMenu is { } hints)
            lesson.OnPage?.Invoke(menu, hints);
    }

    /// <summary>Called when a line is complete. Shows what the player can do now.</summary>
    void TypingFinished()
    {
        if (m_FtueMenu is not { } hints || MenuLesson.Now is not { } lesson)
            return;

        hints.Show(lesson.Id, FtueMenu.Control);
        After(lesson.PointerAfter, ShowPointer);
        if (lesson.Dimmed != Dimmed.Always)
            hints.HideBG();
    }

    void ShowPointer()
    {
        if (MenuLesson.Now is { } lesson)
            m_FtueMenu?.Show(lesson.Id, FtueMenu.Pointer);
    }
}
