namespace Clankdown.Rules;

/// <summary>The player's progress in the tutorial. What each lesson is about, src/Game/tutorial says.</summary>
public sealed class Course
{
    const string ActiveKey = "FTUEActive", ChapterKey = "FTUECheckPoint";

    /// <summary>The first lesson of each chapter. The saved game has a chapter by its place in this list; the last ones are there because older versions had more.</summary>
    static readonly Lesson[] Chapters = [Lesson.FirstFight, Lesson.OpenQuests, Lesson.OpenTeam, Lesson.SecondFight, Lesson.Over, Lesson.Over, Lesson.Over];

    Lesson _lesson;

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
            Prefs.Set(ChapterKey, Chapter);
        }
    }

    /// <summary>The first lesson of the current chapter.</summary>
    public Lesson ChapterStart => Chapters[Chapter];

    int Chapter => Array.FindLastIndex(Chapters, first => first <= _lesson);

    /// <summary>Whether the tutorial is running, and this is the current lesson.</summary>
    public static bool IsAt(Lesson lesson) => IsActive && Now.Lesson == lesson;

    /// <summary>Begins the tutorial at the first launch. Later its last chapter begins again.</summary>
    public void Resume()
    {
        if (Prefs.Has(ActiveKey))
        {
            IsOn = Prefs.GetInt(ActiveKey) != 0;
            _lesson = Chapters.ElementAtOrDefault(Prefs.GetInt(ChapterKey));
        }
        else
        {
            IsActive = Explained.IsInboxNew = true;
            Lesson = Lesson.FirstFight;
        }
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
