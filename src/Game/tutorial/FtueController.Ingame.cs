using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Game;

/// <content>The lessons in the ring. Each shows one task until the player has done it.</content>
public sealed partial class FtueController
{
    static readonly string Light = $"@ui_mouse_left@ / {FightKeys.Light}",
        Heavy = $"@ui_mouse_drag@ / {FightKeys.Heavy}", Guard = $"@ui_mouse_right@ / {FightKeys.Guard}", Tag = string.Join(" / ", FightKeys.Bench);

    static string Special(int number) => $"@ui_mouse_left@ / {FightKeys.SignOf(FightKeys.Specials[number])}";

    /// <summary>A task: its text, its steps, the keys for it, when the pointer appears, and whether it may be left out.</summary>
    /// <param name="Missed">The text that replaces the first one if the special has failed and has to be repeated.</param>
    sealed record Drill(string Task, int Steps, string Keys = "", float Pointer = 1, bool MaySkip = false, string Missed = "");

    static readonly Dictionary<FTUE_CHECKPOINT_STATES, Drill> Drills = new()
    {
        [CHECKPOINT_STATES_2] = new("CHECKPOINT_0_2", 1, Light, Pointer: 2),
        [CHECKPOINT_STATES_3] = new("CHECKPOINT_0_3", 1, Heavy),
        [CHECKPOINT_STATES_2A] = new("CHECKPOINT_0_2A", 4, Light, MaySkip: true),
        [CHECKPOINT_STATES_3A] = new("CHECKPOINT_0_3A", 3, Heavy, MaySkip: true),
        [CHECKPOINT_STATES_4] = new("CHECKPOINT_0_4", 0),
        [CHECKPOINT_STATES_4A] = new("CHECKPOINT_0_4A", 1, Tag),
        [CHECKPOINT_STATES_5] = new("CHECKPOINT_0_5", 1, Guard, MaySkip: true),
        [CHECKPOINT_STATES_6] = new("CHECKPOINT_0_6", 0),
        [CHECKPOINT_STATES_6A] = new("CHECKPOINT_0_6A", 1, Missed: "ui_lesson_missed_clicks"),
        [CHECKPOINT_STATES_7] = new("CHECKPOINT_0_7", 1, Special(0), Pointer: 0.1f),
        [CHECKPOINT_STATES_8] = new("CHECKPOINT_0_8", 1, Missed: "ui_lesson_missed_arrow"),
        [CHECKPOINT_STATES_9] = new("CHECKPOINT_0_9", 1, Special(1), Pointer: 0.1f),
        [CHECKPOINT_STATES_10] = new("CHECKPOINT_0_10", 1),
        [CHECKPOINT_STATES_11] = new("CHECKPOINT_0_11", 1, Special(2), Pointer: 0.1f),
    };

    /// <summary>Seconds between two tasks, and between an introduction and its task.</summary>
    public float IntroductionTime = 1;

    Action? _introducePlayers, _introduceMeter;
    Func<int>? _fullSections;

    /// <summary>The task over the running fight; none in the menu.</summary>
    public FtueIngame? m_FtueIngame { get => field is { Alive: true } ? field : null; private set; }

    /// <summary>Called when a fight begins.</summary>
    /// <param name="introducePlayers">Shows the bench, which is hidden until its lesson.</param>
    /// <param name="introduceMeter">Shows the special meter, which is hidden until its lesson.</param>
    /// <param name="fullSections">Returns how many sections of the special meter are full.</param>
    public void EnterRing(Action introducePlayers, Action introduceMeter, Func<int> fullSections)
    {
        _introducePlayers = introducePlayers;
        _introduceMeter = introduceMeter;
        _fullSections = fullSections;
        m_FtueIngame = Node.Named(nameof(FtueIngame))?.Get<FtueIngame>();
        if (!ThisFight.TeachesMoves)
            m_FtueIngame?.Hide();
    }

    /// <summary>Called when the player has done the task. The next one follows.</summary>
    public void ProcessIngameNextState()
    {
        m_FtueIngame?.ShowCompletedFtueTaskDialog();
        m_FtueIngame?.HideAllAnimTransform();
        After(IntroductionTime, CloseIngameFtueDialog);
    }

    /// <summary>Skips a task to fill a section of the meter if that is already full, because the rival's blows and the bench fill it, too.</summary>
    void SkipWhatIsFull()
    {
        if (Course.Now.HasMissed)
            return;

        int full = _fullSections?.Invoke() ?? 0;
        if (m_FtueCheckPointStates == CHECKPOINT_STATES_6A && full >= 1)
            m_FtueCheckPointStates = CHECKPOINT_STATES_7;
        else if (m_FtueCheckPointStates == CHECKPOINT_STATES_8 && full >= 2)
            m_FtueCheckPointStates = CHECKPOINT_STATES_9;
        else if (m_FtueCheckPointStates == CHECKPOINT_STATES_10 && full >= 3)
            m_FtueCheckPointStates = CHECKPOINT_STATES_11;
    }

    void Begin(Drill drill)
    {
        if (m_FtueIngame is not { } board)
            return;

        board.ShowFtueTaskDialog(Texts.Of(Course.Now.HasMissed ? drill.Missed : drill.Task), drill.Steps);
        board.ShowKeys('=' + drill.Keys);
        if (drill.MaySkip)
            board.ShowSkipButton();
        switch (m_FtueCheckPointStates)
        {
            case CHECKPOINT_STATES_4:
                After(IntroductionTime, IntroduceExtraPlayers);
                break;
            case CHECKPOINT_STATES_6:
                IntroduceSPBar();       // at once, as the text is about it
                break;
            case CHECKPOINT_STATES_6A:
                board.ShowLesson(CHECKPOINT_STATES_6);
                break;
            default:
                board.ShowLesson(m_FtueCheckPointStates);
                break;
        }
        After(drill.Pointer, ProcessInGameCTAEvent);
    }

    void ProcessInGameCTAEvent() => m_FtueIngame?.ShowPointer(m_FtueCheckPointStates);

    void CloseIngameFtueDialog() => m_FtueIngame?.CloseDialog();

    void IntroduceExtraPlayers()
    {
        _introducePlayers?.Invoke();
        After(IntroductionTime, DelayChangeState);
    }

    void IntroduceSPBar()
    {
        _introduceMeter?.Invoke();
        After(2 * IntroductionTime, DelayChangeState);
    }

    void DelayChangeState()
    {
        if (m_FtueCheckPointStates == CHECKPOINT_STATES_4)
            m_FtueCheckPointStates = CHECKPOINT_STATES_4A;
        else if (m_FtueCheckPointStates == CHECKPOINT_STATES_6)
            m_FtueCheckPointStates = CHECKPOINT_STATES_6A;
        CloseIngameFtueDialog();
    }
}
