namespace Clankdown.Game;

/// <summary>
/// The onboarding: leads a new player through the menu between the first fights. <see cref="Course"/> stores the progress, this class shows the lessons;
/// those in the ring are shown by <see cref="FtueIngame"/>. Screens begin the next lesson through <see cref="MenuLesson"/>, without knowing this class.
/// </summary>
public sealed partial class FtueController : Component
{
    internal const string RecordKey = "FtueData", Separator = "|||";

    public ref FTUE_CHECKPOINT_STATES m_FtueCheckPointStates => ref Course.Now.State;
    public ref bool IsReadyToAct => ref Course.Now.IsReadyToAct;

    public static FtueController Instance => One<FtueController>("FtueController", survives: true);

    public FTUE_CHECKPOINT m_FtueCheckPoint { get => Course.Now.Chapter; set => Course.Now.Chapter = value; }

    /// <summary>Goes on to another lesson of the chapter.</summary>
    public void GoOn(FTUE_CHECKPOINT_STATES lesson)
    {
        m_FtueCheckPointStates = lesson;
        Course.Now.Show();
    }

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
        m_FtueCheckPoint = checkpoint;
        m_FtueCheckPointStates = state;
        return true;
    }

    public override string ToString() => $"{(int)m_FtueCheckPoint}{Separator}{(int)m_FtueCheckPointStates}";

    protected override void OnEnable()
    {
        Hear(() => ref PlayTypeEffect.TextFinished, TypingFinished);
        Hear(() => ref Course.Now.Showing, ShowLesson);
        Hear(() => ref Course.Now.PageReady, BeginLine);
        Hear(() => ref Course.Now.ChapterDone, HideMenu);
        Hear(() => ref Debut.Covered, HideBehind);
    }

    protected override void OnStart() => LoadFromPrefs();

    void ShowLesson()
    {
        Cancel(ProcessMenuCTAEvent);
        if (m_MainMenuController != null && MenuLesson.Now is { } lesson)
            Begin(lesson);
    }

    static bool TryRead<T>(string number, out T value) where T : struct, Enum
    {
        bool isNumber = int.TryParse(number, out int read);
        value = (T)Enum.ToObject(typeof(T), read);
        return isNumber && Enum.IsDefined(value);
    }
}
