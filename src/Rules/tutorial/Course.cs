namespace Clankdown.Rules;

/// <summary>The player's progress in the tutorial. What each lesson is about, src/Game/tutorial says.</summary>
public sealed class Course
{
    const string ActiveKey = "FTUEActive", CheckPointKey = "FTUECheckPoint";

    /// <summary>Raised when the player has done what a lesson asks for. In the ring, the display starts the next.</summary>
    public static readonly Signal<Lesson> LessonDone = new();

    /// <summary>Raised when the display should show the current lesson, with whether it starts again, because the player has let the event of a special pass.</summary>
    public static readonly Signal<bool> Showing = new();

    Lesson _lesson;

    /// <summary>Whether the lesson is waiting for the player.</summary>
    public bool IsReadyToAct = true;

    /// <summary>The same as <see cref="IsActive"/>, but setting it holds only until the game is closed.</summary>
    internal bool IsOn = true;

    public static Course Now => App.State<Course>();

    /// <summary>Whether the player is still in the tutorial.</summary>
    public static bool IsActive
    {
        get => Now.IsOn;
        set
        {
            Now.IsOn = value;
            Prefs.Set(ActiveKey, value ? 1 : 0);
        }
    }

    /// <summary>The current lesson. Only its chapter is saved: after a restart the chapter starts again.</summary>
    public Lesson Lesson
    {
        get => _lesson;
        set
        {
            _lesson = value;
            Prefs.Set(CheckPointKey, (int)value.Chapter);
        }
    }

    /// <summary>Whether the tutorial is running, and this is the current lesson.</summary>
    public static bool IsAt(Lesson lesson) => IsActive && Now.Lesson == lesson;

    /// <summary>The player has reached this lesson: the display shows what to do.</summary>
    public static void Begin(Lesson lesson)
    {
        Now.Lesson = lesson;
        Now.Show();
    }

    /// <summary>Begins the current lesson, if there is one.</summary>
    public void Show(bool hasMissed = false)
    {
        IsReadyToAct = true;
        Showing.Send(hasMissed);
    }

    /// <summary>Begins the tutorial at the first launch. Later its last chapter begins again.</summary>
    public void Resume()
    {
        if (Prefs.Has(ActiveKey))
        {
            IsOn = Prefs.GetInt(ActiveKey) != 0;
            FTUE_CHECKPOINT stored = (FTUE_CHECKPOINT)Prefs.GetInt(CheckPointKey);
            _lesson = Enum.IsDefined(stored) ? LessonPlace.At(stored) : Lesson.FirstFight;
        }
        else
        {
            IsActive = Explained.IsInboxNew = true;
            Lesson = Lesson.FirstFight;
        }
        OldTutorials.TakePlace();
        Prefs.Delete(OldTutorials.PlaceKey);
    }

    public void End()
    {
        IsActive = false;
        Lesson = Lesson.Over;
        TauntData taunts = PlayerGameData.Instance.m_TauntData;         // the first works need no introduction any more
        taunts.SetTierIntro(0, 1);
        taunts.SetLadderElement(0, 0, 1);
        taunts.SaveToPrefs();
        AchievementReports.TellProgress();
    }
}
