namespace Clankdown.Game;

/// <summary>
/// The onboarding: leads a new player through the first fights and the menu between them. <see cref="Course"/> stores the progress, this class shows the lessons.
/// Screens begin the next lesson through <see cref="MenuLesson"/>, without knowing this class.
/// The lessons in the ring are in FtueController.Ingame.cs, those in the menu in FtueController.Menu.cs.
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
        ProcessCheckPoint();
    }

    /// <summary>Shows the current lesson.</summary>
    public void ProcessCheckPoint()
    {
        Cancel(ProcessMenuCTAEvent);
        IsReadyToAct = true;
        m_FtueIngame?.HideAllAnimTransform();
        if (RingLesson.Now != null)
            ShowTask();
        else if (m_MainMenuController != null && MenuLesson.Now is { } lesson)
            Begin(lesson);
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
        Hear(() => ref Course.Now.LessonDone, ProcessIngameNextState);
        Hear(() => ref Course.Now.Showing, ProcessCheckPoint);
        Hear(() => ref Course.Now.BlowDone, OnBlowDone);
        Hear(() => ref Course.Now.PageReady, BeginLine);
        Hear(() => ref Course.Now.ChapterDone, HideMenu);
        Hear(() => ref Debut.Covered, HideBehind);
    }

    protected override void OnStart() => LoadFromPrefs();

    void OnBlowDone(int? place)
    {
        if (place == null)
            m_FtueIngame?.ForgetBlows();
        else
            m_FtueIngame?.currentIndex = place.Value;
        m_FtueIngame?.UpdateLightCombo();
    }

    static bool TryRead<T>(string number, out T value) where T : struct, Enum
    {
        bool isNumber = int.TryParse(number, out int read);
        value = (T)Enum.ToObject(typeof(T), read);
        return isNumber && Enum.IsDefined(value);
    }
}
