namespace Clankdown.Rules;

/// <summary>The player's progress in the tutorial. What each lesson is about, src/Game/tutorial says.</summary>
public sealed class Course
{
    const string ActiveKey = "FTUEActive", ChapterKey = "FTUECheckPoint";

    /// <summary>The first lesson of each chapter. The saved game has a chapter by its place in this list; the last ones are there because older versions had more.</summary>
    static readonly Lesson[] Chapters = [Lesson.FirstFight, Lesson.OpenQuests, Lesson.OpenTeam, Lesson.SecondFight, Lesson.Over, Lesson.Over, Lesson.Over];

    Lesson _lesson;

    public static Course Now => App.State<Course>();

    /// <summary>The current lesson. Only its chapter is saved: after a restart the chapter starts again.</summary>
    public Lesson Lesson
    {
        get => _lesson;
        set
        {
            _lesson = value;
            Prefs.Set(ActiveKey, IsActive);
            Prefs.Set(ChapterKey, Chapter);
        }
    }

    /// <summary>Whether the player is still in the tutorial.</summary>
    public static bool IsActive => Now.Lesson != Lesson.Over;

    public static bool IsAt(Lesson lesson) => Now.Lesson == lesson;

    /// <summary>The first lesson of the current chapter.</summary>
    public Lesson ChapterStart => Chapters[Chapter];

    int Chapter => Array.FindLastIndex(Chapters, first => first <= _lesson);

    /// <summary>Begins the tutorial at the first launch. Later its last chapter begins again.</summary>
    public void Resume()
    {
        if (!Prefs.Has(ActiveKey))
        {
            Explained.IsInboxNew = true;
            Lesson = Lesson.FirstFight;
            return;
        }
        bool wasOver = !Prefs.GetBool(ActiveKey);
        _lesson = wasOver ? Lesson.Over : Chapters.ElementAtOrDefault(Prefs.GetInt(ChapterKey));
        if (!IsActive && !wasOver)
            End();          // its chapter is no more
    }

    /// <summary>Raised when the last lesson is over.</summary>
    public static readonly Signal Ended = new();

    public void End()
    {
        Lesson = Lesson.Over;
        TauntData taunts = Saved.Story;         // the first works need no introduction any more
        taunts.BeginTier(0);
        taunts.BeginLadder(0, 0);
        Ended.Send();
    }
}
