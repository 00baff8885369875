namespace Clankdown.Game;

/// <content>The lessons in the ring. Shows the task of the current <see cref="RingLesson"/> until the player has done it.</content>
public sealed partial class FtueController
{
    /// <summary>Seconds between two tasks, and between an introduction and its task.</summary>
    public float IntroductionTime = 1;

    /// <summary>The screens of the running fight; none in the menu.</summary>
    public InGameController? m_InGameController { get => field is { Alive: true } ? field : null; private set; }

    /// <summary>The task over the running fight; none in the menu.</summary>
    public FtueIngame? m_FtueIngame { get => field is { Alive: true } ? field : null; private set; }

    /// <summary>Called when a fight begins.</summary>
    public void SetInGameController(InGameController? fight)
    {
        m_InGameController = fight;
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

    /// <summary>Called when the player's special begins. Hides the task that has asked for it, to make room for the special's name.</summary>
    public void BeginSpecial()
    {
        if (RingLesson.Now is not { Goal: eCharacterState.SP1 or eCharacterState.SP2 or eCharacterState.SP3 } lesson)
            return;

        if (lesson == RingLesson.ThirdSpecial)
            lesson.Pass();
        else
            lesson.GoOn();          // it is passed at the special's end, if its quick-time event was not missed
        m_FtueIngame?.HideAllAnimTransform();
        m_FtueIngame?.CloseDialogWithoutCallback();
    }

    void ShowTask()
    {
        Cancel(ProcessInGameCTAEvent);
        if (!Course.Now.HasMissed && RingLesson.Now is { HasFullMeter: true } done)
            done.GoOn();          // the rival's blows and the bench fill the meter, too
        if (m_FtueIngame is not { } board || RingLesson.Now is not { } lesson)
            return;

        board.ShowFtueTaskDialog(Texts.Of(Course.Now.HasMissed ? lesson.Missed : lesson.Text), lesson.Steps);
        board.ShowKeys('=' + lesson.Keys);
        if (lesson.MaySkip)
            board.ShowSkipButton();
        else
            board.HideSkipButton();
        if (lesson == RingLesson.MeetBench)
            After(IntroductionTime, IntroduceExtraPlayers);
        else if (lesson == RingLesson.MeetMeter)
            IntroduceSPBar();       // at once, as the text is about it
        else
            board.ShowLesson(lesson == RingLesson.FillFirst ? RingLesson.MeetMeter.State : lesson.State);     // an arrow at the meter that was just introduced
        After(lesson.Pointer, ProcessInGameCTAEvent);
    }

    void ProcessInGameCTAEvent() => m_FtueIngame?.ShowPointer(m_FtueCheckPointStates);

    void CloseIngameFtueDialog() => m_FtueIngame?.CloseDialog();

    void IntroduceExtraPlayers()
    {
        m_InGameController?.m_objHUDScreen?.Own.Team.Introduce();
        After(IntroductionTime, DelayChangeState);
    }

    void IntroduceSPBar()
    {
        m_InGameController?.m_objHUDScreen?.IntroduceSpBar();
        After(2 * IntroductionTime, DelayChangeState);
    }

    void DelayChangeState()
    {
        RingLesson.Now?.GoOn();
        CloseIngameFtueDialog();
    }
}
