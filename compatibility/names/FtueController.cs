namespace Clankdown.Compatibility;

/// <summary>
/// Led through the lessons. Today <see cref="MenuLesson"/> does so in the menu, and <see cref="FirstFight"/> in the ring.
/// Each <see cref="Lesson"/> had a chapter, and a state in it.
/// </summary>
public sealed class FtueController
{
    const string RecordKey = "FtueData", Separator = "|||";
    const int ChapterSize = 100;

    /// <summary>The hundreds are the chapter, the rest is the state.</summary>
    static readonly Dictionary<Lesson, int> Places = new()
    {
        [Lesson.FirstFight] = 0,
        [Lesson.LightBlow] = 1,
        [Lesson.LightCombo] = 2,
        [Lesson.HeavyBlow] = 3,
        [Lesson.HeavyCombo] = 4,
        [Lesson.MeetBench] = 5,
        [Lesson.TagIn] = 6,
        [Lesson.GuardBlow] = 7,
        [Lesson.MeetMeter] = 8,
        [Lesson.FillFirst] = 9,
        [Lesson.FirstSpecial] = 10,
        [Lesson.FillSecond] = 11,
        [Lesson.SecondSpecial] = 12,
        [Lesson.FillThird] = 13,
        [Lesson.ThirdSpecial] = 14,
        [Lesson.FirstReward] = 15,
        [Lesson.OpenQuests] = 100,
        [Lesson.GoToShop] = 101,
        [Lesson.ChooseRobot] = 103,
        [Lesson.BuyRobot] = 105,
        [Lesson.OpenTeam] = 200,
        [Lesson.PutRobotIntoTeam] = 201,
        [Lesson.LeaveTeam] = 203,
        [Lesson.SecondFight] = 300,
        [Lesson.Over] = 600,
    };

    public static FtueController Instance => App.State<FtueController>();
    public static FtueController Init() => Instance;

    /// <summary>How long a message would wait. Nothing ever waits that long.</summary>
    public float MessageWaitTime = 1.75f;
    public float IntroductionTime = 1;

    public MainMenuContoller? m_MainMenuController => MainMenuContoller.Instance;
    public FtueMenu? m_FtueMenu => FtueMenu.InScene;
    public InGameController? m_InGameController => InGameController.InScene;
    public FtueIngame? m_FtueIngame => FtueIngame.InScene;

    public FTUE_CHECKPOINT ftueCheckPoint => m_FtueCheckPoint;
    public FTUE_CHECKPOINT m_FtueCheckPoint
    {
        get => (FTUE_CHECKPOINT)(Places[Course.Now.Lesson] / ChapterSize);
        set => Course.Now.Lesson = At(value, m_FtueCheckPointStates);
    }

    /// <summary>The question whether to buy the robot was a lesson of its own.</summary>
    public FTUE_CHECKPOINT_STATES m_FtueCheckPointStates
    {
        get => Course.IsAt(Lesson.BuyRobot) && PopUpController.IsOpen
            ? FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_4A
            : (FTUE_CHECKPOINT_STATES)(Places[Course.Now.Lesson] % ChapterSize);
        set => Course.Now.Lesson = At(m_FtueCheckPoint, value);
    }

    /// <summary>The last part of a lesson that is shown.</summary>
    public FTUE_CHECKPOINT_ANIM_STATES m_FtueCheckPointAnimStates
    {
        get => LessonNames.LastShown(m_FtueMenu);
        set { }         // it only told what was shown
    }

    public bool IsReadyToAct { get; set; } = true;
    public bool bInGameStateReady { get => IsReadyToAct; set => IsReadyToAct = value; }

    public void SetMenuController(MainMenuContoller? menu) { }          // the lessons find both
    public void SetInGameController(InGameController? fight) { }
    public void LoadOnLaunch() => Course.Now.Resume();

    public void ProcessCheckPoint()
    {
        FirstFight.InScene?.BeginLesson();
        m_FtueMenu?.ShowLesson();
    }

    public void ProcessIngameNextState() => FirstFight.InScene?.TickTask();
    public void checkpoint_0_1a() => m_FtueMenu?.PageReady();
    public void checkpoint_1_1() => m_FtueMenu?.PageReady();
    public void checkpoint_4_1() => m_FtueMenu?.PageReady();
    public void ShowIndicatingImage() { }
    public void Print() { }

    /// <summary>The place in the tutorial: "1|||3".</summary>
    public override string ToString() => $"{(int)m_FtueCheckPoint}{Separator}{(int)m_FtueCheckPointStates}";
    public void SaveToPrefs() => Prefs.Set(RecordKey, ToString());

    /// <summary>Goes to the saved place. False if there is none.</summary>
    public bool LoadFromPrefs()
    {
        if (Prefs.GetText(RecordKey).Split(Separator) is not [var chapter, var state, ..] || !int.TryParse(chapter, out int first) || !int.TryParse(state, out int second))
            return false;

        Course.Now.Lesson = At((FTUE_CHECKPOINT)first, (FTUE_CHECKPOINT_STATES)second);
        return true;
    }

    /// <summary>The lesson at this place, or else the one before it in the same chapter. The last chapters have none any more.</summary>
    internal static Lesson At(FTUE_CHECKPOINT chapter, FTUE_CHECKPOINT_STATES state) => chapter > FTUE_CHECKPOINT.CHECKPOINT_3
        ? Lesson.Over
        : Places.Where(place => place.Value <= (int)chapter * ChapterSize + (int)state).MaxBy(place => place.Value).Key;
}

/// <summary>Chapters of the tutorial; completed ones are never repeated.</summary>
public enum FTUE_CHECKPOINT
{
    CHECKPOINT_0,       // the first fight, and its reward
    CHECKPOINT_1,       // a new robot is bought,
    CHECKPOINT_2,       // and put into the team
    CHECKPOINT_3,       // the second fight
    CHECKPOINT_4,       // the last two are only in the saved games of older versions
    CHECKPOINT_5,
    CHECKPOINT_END,
}

/// <summary>The numbers of the lessons in a chapter, as older versions saved them.</summary>
public enum FTUE_CHECKPOINT_STATES
{
    CHECKPOINT_STATES_1, CHECKPOINT_STATES_2, CHECKPOINT_STATES_2A, CHECKPOINT_STATES_3, CHECKPOINT_STATES_3A, CHECKPOINT_STATES_4,
    CHECKPOINT_STATES_4A, CHECKPOINT_STATES_5, CHECKPOINT_STATES_6, CHECKPOINT_STATES_6A, CHECKPOINT_STATES_7, CHECKPOINT_STATES_8,
    CHECKPOINT_STATES_9, CHECKPOINT_STATES_10, CHECKPOINT_STATES_11, CHECKPOINT_MAX,
}

/// <summary>What the parts of the lessons in content/screens/FtueMenu.xml were called: chapter, lesson, part.</summary>
public enum FTUE_CHECKPOINT_ANIM_STATES
{
    CHECKPOINT_ANIM_STATES_0_1_1, CHECKPOINT_ANIM_STATES_0_1_2, CHECKPOINT_ANIM_STATES_0_1_3, CHECKPOINT_ANIM_STATES_0_1_4,
    CHECKPOINT_ANIM_STATES_1_1_1, CHECKPOINT_ANIM_STATES_1_2_1, CHECKPOINT_ANIM_STATES_1_2_2, CHECKPOINT_ANIM_STATES_1_3_1,
    CHECKPOINT_ANIM_STATES_2_1_1, CHECKPOINT_ANIM_STATES_2_1_2, CHECKPOINT_ANIM_STATES_2_2_1, CHECKPOINT_ANIM_STATES_2_2_2,
    CHECKPOINT_ANIM_STATES_2_3_1, CHECKPOINT_ANIM_STATES_2_3_2, CHECKPOINT_ANIM_STATES_3_1_1, CHECKPOINT_ANIM_STATES_3_1_2,
    CHECKPOINT_ANIM_STATES_4_1_1, CHECKPOINT_ANIM_STATES_4_1_2, CHECKPOINT_ANIM_STATES_4_2_1, CHECKPOINT_ANIM_STATES_4_2_2,
    CHECKPOINT_ANIM_STATES_5_1_1, CHECKPOINT_ANIM_STATES_5_1_2,
}
