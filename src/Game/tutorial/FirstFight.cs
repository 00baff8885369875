using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Game;

/// <summary>
/// Leads the player through the lessons of the first fight (<see cref="RingLesson"/>). It watches what the player's robot does, allows only the moves of the
/// current lesson, and tells the rival what that needs. The ring does not know of it: what is different there, the <see cref="FirstFightTerms"/> say.
/// </summary>
sealed class FirstFight(TagTeamController fight, FtueIngame display)
{
    // a beginner has to look for the key
    const float Patience = 3;                   // so many times as long as usual does a quick-time event wait
    const float ComboSeconds = 2;               // so long after the beginning of a blow may the next one of a practised combo follow

    /// <summary>The special whose event the player has let pass: its lesson is repeated once.</summary>
    eCharacterState _missed;

    /// <summary>Whether the lesson is waiting for the player.</summary>
    public bool IsReadyToAct { get; set; } = true;

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Robot => fight.Players.Fighter;

    /// <summary>Whether the lesson asks for full sections of the special meter, and they are full.</summary>
    bool HasFilledMeter => RingLesson.Now is { Sections: > 0 } lesson && Robot.specialMeter.FullSections >= lesson.Sections;

    /// <summary>Begins the current lesson, or the next one if it asks for a full meter and has it.</summary>
    public void BeginLesson()
    {
        if (HasFilledMeter)
            Course.Now.Lesson++;            // the rival's blows fill the meter, too
        Show();
    }

    public void Step()
    {
        if (HasFilledMeter && !Robot.state.IsSpecial())
            Pass();
        if (IsReadyToAct && display.IsInCombo && Robot.state == Stance && fight.Input.Last == fight.Input.Tree)
            display.EndCombo();             // too late for the next blow, or the arrow was missed
        Direct(RingLesson.Now);
    }

    /// <summary>The player's robot has gone from one state to another: perhaps it has done what the lesson asks for.</summary>
    public void Follow(eCharacterState ended, eCharacterState begun)
    {
        if (RingLesson.Now is not { } lesson)
            return;

        if (lesson.IsCombo && begun.IsBlow())
        {
            display.TickBlow(begun - (begun.IsHeavy() ? HP1 : LP1));
            fight.Input.WaitForNext(ComboSeconds);
        }
        bool hasMissedEvent = lesson.Goal is SP1 or SP2 && lesson.Goal == ended && fight.QuickTime.InputPercentage == 0;
        if (hasMissedEvent && _missed != ended)
        {
            _missed = ended;
            Course.Now.Lesson--;
            Show(hasMissed: true);
        }
        else if (lesson.IsDone(ended, begun))
        {
            Pass();
        }
    }

    void Show(bool hasMissed = false)
    {
        IsReadyToAct = true;
        display.ShowTask(hasMissed);
    }

    /// <summary>The player has done the task: it is ticked off, then the next one follows.</summary>
    void Pass()
    {
        IsReadyToAct = false;
        TaskStatistics.NoteLesson(Course.Now.Lesson);
        Course.Now.Lesson++;
        display.TickTask();
    }

    /// <summary>Applies the lesson to the ring. After the last one, everything is allowed.</summary>
    void Direct(RingLesson? lesson)
    {
        bool isCombo = lesson is { IsCombo: true };
        fight.Input.Allowed = lesson == null ? PlayerMoves.All : IsReadyToAct ? lesson.Allows : PlayerMoves.None;

        fight.QuickTime.Patience = 1;
        if (Robot.state.IsSpecial())
            fight.QuickTime.Patience = Patience;
        else if (isCombo)
            fight.QuickTime.Patience = Patience * (1 + fight.Report.Done(RingMoment.Swiped).Count(arrow => arrow.Share < 1));

        if (fight.Opponents.Fighter.m_objAIComponent is not PracticeMind partner)
            return;

        partner.StandsStill = isCombo || Robot.state is LP4 or HP3;         // also until the combo's last blow has landed
        partner.StrikesNow = IsReadyToAct && lesson is { Allows: PlayerMoves.Guard };
    }
}
