using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Game;

/// <summary>
/// Leads the player through the lessons of the first fight (<see cref="RingLesson"/>), which <see cref="FtueIngame"/> shows. It watches what the player's robot
/// does, allows only the moves of the current lesson, and tells the rival what that needs. The ring does not know of it: what is different there,
/// <see cref="LessonFight"/> says.
/// </summary>
public sealed class FirstFight : Component
{
    const float BetweenTasks = 1, Introduction = 2;     // seconds
    const float SecondsToDrag = 0.4f;                   // after this time, a press on the arrow was a click and not the beginning of a drag

    // a beginner has to look for the key
    const float Patience = 3;                   // so many times as long as usual does a quick-time event wait
    const float ComboSeconds = 2;               // so long after the beginning of a blow may the next one of a practised combo follow
    const int None = -1;

    int _blow = None;       // the last one of the player's combo, from 0

    /// <summary>The special whose event the player has let pass: its lesson is repeated once.</summary>
    eCharacterState _missed;

    /// <summary>That of the running fight; null while there are no lessons.</summary>
    public static FirstFight? InScene => Node.Named(nameof(FtueIngame))?.Get<FirstFight>();

    /// <summary>Whether the lesson is waiting for the player.</summary>
    public bool IsReadyToAct { get; set; } = true;

    FtueIngame Display => Node.Own<FtueIngame>();
    InGameController Screens => Node.Enclosing<InGameController>();
    TagTeamController Fight => Screens.Fight;

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Robot => Fight.Players.Fighter;

    /// <summary>Whether the lesson asks for full sections of the special meter, and they are full.</summary>
    bool HasFilledMeter => RingLesson.Now is { Sections: > 0 } lesson && Robot.specialMeter.FullSections >= lesson.Sections;

    /// <summary>The light combo ends with an arrow, after its third blow.</summary>
    bool HasOnlyArrowLeft => Course.IsAt(Lesson.LightCombo) && _blow == 2;


    // from lesson to lesson

    /// <summary>The first bell: begins the lessons. The bench and the special meter stay hidden until they are explained.</summary>
    public void Begin()
    {
        Course.Now.Lesson = Lesson.LightBlow;
        Screens.m_objHUDScreen.Own.Team.HideForLesson();
        Screens.m_objHUDScreen.HideSpBarInFTUE();
        BeginLesson();
    }

    /// <summary>Begins the current lesson, or the next one if it asks for a full meter and has it.</summary>
    public void BeginLesson()
    {
        if (HasFilledMeter)
            Course.Now.Lesson++;            // the rival's blows fill the meter, too
        Show(RingLesson.Now?.Text);
        if (RingLesson.Now is not { Introduces: { } introduce })
            return;

        introduce(Screens.m_objHUDScreen);
        After(Introduction, BeginNext);
    }

    void BeginNext()
    {
        Course.Now.Lesson++;
        BeginLesson();
    }

    void Show(string? text)
    {
        IsReadyToAct = true;
        _blow = None;                   // the combo of the last lesson may not have ended yet
        Display.ShowTask(RingLesson.Now, text ?? "");
    }

    /// <summary>The player has done the task: it is ticked off, then the next one follows.</summary>
    void Pass(RingLesson lesson)
    {
        TaskStatistics.NoteLesson(lesson.Id);
        Display.Say(lesson.Text);       // no longer what was wrong before
        Course.Now.Lesson++;
        TickTask();
    }

    /// <summary>Ticks the task off, and begins the current lesson after a moment.</summary>
    public void TickTask()
    {
        IsReadyToAct = false;
        Display.ShowCompletedFtueTaskDialog();
        Display.HideAllAnimTransform();
        After(BetweenTasks, BeginLesson);
    }

    [Press("skip_btn")]
    public void Skip()
    {
        if (!IsReadyToAct || RingLesson.Now is not { MaySkip: true } lesson)
            return;

        TaskStatistics.NoteSkipped(lesson.Id);
        BeginNext();
    }


    // what the player does

    /// <summary>The player's robot has gone from one state to another: perhaps it has done what the lesson asks for.</summary>
    public void Follow(eCharacterState ended, eCharacterState begun)
    {
        if (begun.IsSpecial())
            Display.MakeRoom();
        if (RingLesson.Now is not { } lesson)
            return;

        if (lesson.IsCombo && begun.IsBlow())
        {
            TickBlow(begun - (begun.IsHeavy() ? HP1 : LP1));
            Fight.Input.WaitForNext(ComboSeconds);
        }
        bool hasMissedEvent = lesson.Goal is SP1 or SP2 && lesson.Goal == ended && Fight.QuickTime.InputPercentage == 0;
        if (hasMissedEvent && _missed != ended)
        {
            _missed = ended;
            Course.Now.Lesson--;
            Show(RingLesson.Now?.Missed);
        }
        else if (lesson.IsDone(ended, begun))
        {
            Pass(lesson);
        }
    }

    /// <summary>Ticks a blow of a combo off. If it begins a new combo, removes the ticks of the last one.</summary>
    /// <param name="place">In the combo, from 0.</param>
    public void TickBlow(int place)
    {
        if (place <= _blow)
            Display.RemoveTicks();
        _blow = place;
        Display.Tick(place);
    }

    /// <summary>The player was too slow for the next blow of a combo, or has missed the arrow: says which.</summary>
    public void EndCombo()
    {
        Display.Say(HasOnlyArrowLeft ? "ui_lesson_late" : "ui_lesson_faster");
        Display.RemoveTicks();
        _blow = None;
    }

    /// <summary>Called when the player presses the arrow at the end of a combo. If no drag follows, the arrow is explained.</summary>
    public void ExplainArrow() => After(SecondsToDrag, SayArrow);

    void SayArrow()
    {
        if (HasOnlyArrowLeft)
            Display.Say(App.Current.Input.IsByMouse ? "ui_lesson_arrow" : "ui_lesson_arrow_key");
    }

    protected override void OnStep()
    {
        if (Fight is not { IsDecided: false })
            return;

        if (HasFilledMeter && !Robot.state.IsSpecial())
            Pass(RingLesson.Now!);
        if (IsReadyToAct && _blow != None && Robot.state == Stance && Fight.Input.Last == eCharacterState.None)
            EndCombo();                 // too late for the next blow, or the arrow was missed
        if (Fight.QuickTime.IsActive && !App.Current.Input.IsByMouse)
            SayArrow();                 // only arrow keys follow it
        if (App.Current.Input.Pressed(Key.Enter))
            Skip();                     // buttons have no keyboard focus during a fight
        Direct(RingLesson.Now);
    }

    /// <summary>Applies the lesson to the ring. After the last one, everything is allowed.</summary>
    void Direct(RingLesson? lesson)
    {
        bool isCombo = lesson is { IsCombo: true };
        Fight.Input.Allowed = lesson == null ? PlayerMoves.All : IsReadyToAct ? lesson.Allows : PlayerMoves.None;

        Fight.QuickTime.Patience = 1;
        if (Robot.state.IsSpecial())
            Fight.QuickTime.Patience = Patience;
        else if (isCombo)
            Fight.QuickTime.Patience = Patience * (1 + Fight.Report.Done(RingMoment.Swiped).Count(arrow => arrow.Share < 1));

        if (Fight.Opponents.Fighter.m_objAIComponent is not PracticeMind partner)
            return;

        partner.StandsStill = isCombo || Robot.state is LP4 or HP3;         // also until the combo's last blow has landed
        partner.StrikesNow = IsReadyToAct && lesson is { Allows: PlayerMoves.Guard };
    }
}
