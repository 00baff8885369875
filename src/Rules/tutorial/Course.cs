namespace Clankdown.Rules;

/// <summary>Where a new player stands in the tutorial. The fight looks it up and tells what was done; the display leads on.</summary>
public sealed class Course
{
    const string CheckPointKey = "FTUECheckPoint";

    FTUE_CHECKPOINT _chapter;

    /// <summary>The lesson of the chapter. It is not kept: whoever comes back begins the chapter anew.</summary>
    public FTUE_CHECKPOINT_STATES State;

    /// <summary>The lesson waits for the player.</summary>
    public bool IsReadyToAct = true;

    /// <summary>The player has let the event of a special pass, and its lesson begins anew.</summary>
    public bool HasMissed;

    /// <summary>A lesson of the first fight is done; the display leads on to the next.</summary>
    public Action? LessonDone;

    /// <summary>The display is to show what the present place asks for.</summary>
    public Action? Showing;

    /// <summary>A blow of a combo has landed, by its place in it; null: the combo broke off.</summary>
    public Action<int?>? BlowDone;

    /// <summary>Called when a chapter is over, whatever the display still shows of it.</summary>
    public Action? ChapterDone;

    /// <summary>The page that a lesson is about stands still: words may come.</summary>
    public Action? PageReady;

    /// <summary>The part of a lesson that the menu has shown last.</summary>
    public FTUE_CHECKPOINT_ANIM_STATES Shown;

    public static Course Now => App.State<Course>();

    /// <summary>The tutorial runs, and is in this chapter.</summary>
    public static bool IsIn(FTUE_CHECKPOINT chapter) => Globals.IsFTUEActive && Now.Chapter == chapter;

    public FTUE_CHECKPOINT Chapter
    {
        get => _chapter;
        set => Prefs.Set(CheckPointKey, (int)(_chapter = value));
    }

    /// <summary>The chapter together with its lesson.</summary>
    public MenuLesson Lesson
    {
        get => new(Chapter, State);
        set => (Chapter, State) = (value.Chapter, value.State);
    }

    public void Show() => Showing?.Invoke();

    public void LoadOnLaunch()
    {
        FTUE_CHECKPOINT stored = (FTUE_CHECKPOINT)Prefs.GetInt(CheckPointKey);
        (_chapter, State) = (Enum.IsDefined(stored) ? stored : FTUE_CHECKPOINT.CHECKPOINT_0, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_1);
    }
}
