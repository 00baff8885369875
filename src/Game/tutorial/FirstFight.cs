using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Game;

/// <summary>
/// Leads the player through the lessons of the first fight (<see cref="RingLesson"/>). It watches what the player's robot does, allows only the moves of the
/// current lesson, and tells the rival what that needs. The ring does not know of it; the terms of this fight are in FightTerms.cs, as those of all others.
/// </summary>
sealed class FirstFight(TagTeamController fight, FtueIngame display)
{
    // a beginner has to look for the key
    const float Patience = 3;                   // so many times as long as usual does a quick-time event wait
    const float ComboSeconds = 2;               // so long after the beginning of a blow may the next one of a practised combo follow

    /// <summary>Whether the player has begun the combo that the lesson asks for.</summary>
    bool _isInCombo;

    /// <summary>The special whose event the player has let pass: its lesson is repeated once.</summary>
    eCharacterState _missed;

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Robot => fight.Players.Fighter;

    /// <summary>Whether the lesson asks for full sections of the special meter, and they are full.</summary>
    bool HasFilledMeter => RingLesson.Now is { Sections: > 0 } lesson && Robot.specialMeter.FullSections >= lesson.Sections;

    /// <summary>Begins the current lesson, or the next one if it asks for a full meter and has it.</summary>
    public void BeginLesson()
    {
        if (HasFilledMeter)
            RingLesson.Now?.GoOn();         // the rival's blows fill the meter, too
        Course.Now.Show();
    }

    public void Step()
    {
        if (HasFilledMeter && !Robot.state.IsSpecial())
            RingLesson.Now?.Pass();
        if (_isInCombo && Robot.state == Stance && fight.Input.Last == fight.Input.Tree)
            CountBlow(null);        // too late for the next blow, or the arrow was missed
        Direct(RingLesson.Now);
    }

    /// <summary>The player's robot has gone from one state to another: perhaps it has done what the lesson asks for.</summary>
    public void Follow(eCharacterState ended, eCharacterState begun)
    {
        if (RingLesson.Now is not { } lesson)
            return;

        if (lesson.IsCombo && begun.IsBlow())
        {
            CountBlow(begun - (begun.IsHeavy() ? HP1 : LP1));
            fight.Input.WaitForNext(ComboSeconds);
        }
        bool hasMissedEvent = lesson.Goal is SP1 or SP2 && lesson.Goal == ended && fight.QuickTime.InputPercentage == 0;
        if (hasMissedEvent && _missed != ended)
        {
            _missed = ended;
            Course.Now.Lesson = lesson.Before!.Id;
            Course.Now.Show(hasMissed: true);
        }
        else if (lesson.IsDone(ended, begun))
        {
            lesson.Pass();
        }
    }

    /// <summary>Applies the lesson to the ring. After the last one, everything is allowed.</summary>
    void Direct(RingLesson? lesson)
    {
        bool isReady = Course.Now.IsReadyToAct;
        bool isCombo = lesson is { IsCombo: true };
        fight.Input.Allowed = lesson == null ? PlayerMoves.All : isReady ? lesson.Allows : PlayerMoves.None;

        fight.QuickTime.Patience = 1;
        if (Robot.state.IsSpecial())
            fight.QuickTime.Patience = Patience;
        else if (isCombo)
            fight.QuickTime.Patience = Patience * (1 + fight.Report[Tally.ArrowsMissed]);

        if (fight.Opponents.Fighter.m_objAIComponent is not PracticeMind partner)
            return;

        partner.StandsStill = isCombo || Robot.state is LP4 or HP3;         // also until the combo's last blow has landed
        partner.StrikesNow = isReady && lesson is { Allows: PlayerMoves.Guard };
    }

    /// <param name="place">In the combo; null: the combo broke off.</param>
    void CountBlow(int? place)
    {
        _isInCombo = place != null;
        display.TickBlow(place);
    }
}
