using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.Lesson;

namespace Clankdown.Rules;

/// <summary>
/// The lessons of the very first fight, the tutorial: one follows another, and only the move that it asks for works. <see cref="RingLesson"/> lists them.
/// All other fights have no such object. The rules of this fight are in FightTerms.cs, like those of all others.
/// </summary>
public sealed class FirstFight(TagTeamController fight)
{
    // a beginner has to look for the key
    const float Patience = 3;                   // so many times as long as usual does a quick-time event wait
    const float ComboSeconds = 2;               // so long after the beginning of a blow may the next one of a practised combo follow

    /// <summary>Whether the player has begun the combo that the lesson asks for.</summary>
    bool _isInCombo;

    /// <summary>The special whose event the player has let pass: its lesson is repeated once.</summary>
    eCharacterState _missed;

    /// <summary>The current lesson; null after the last one: everything is allowed then.</summary>
    public RingLesson? Lesson => RingLesson.Of(Course.Now.Lesson);

    /// <summary>The rival has to strike now, because the player is to guard a blow.</summary>
    internal bool NeedsBlow => Lesson is { Id: GuardBlow } && Course.Now.IsReadyToAct;

    /// <summary>The rival neither strikes nor guards, because the player is practising a combo, whose last blow has yet to land.</summary>
    internal bool NeedsPeace => Lesson is { IsCombo: true } || Robot.state is LP4 or HP3;

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Robot => fight.Players.Fighter;

    /// <summary>Whether the lesson asks for full sections of the special meter, and they are full.</summary>
    bool HasFilledMeter => Lesson is { Sections: > 0 } lesson && Robot.specialMeter.FullSections >= lesson.Sections;

    /// <summary>Whether a special, counted from 0, may be used now.</summary>
    public bool Allows(int special)
    {
        if (Lesson is not { } lesson)
            return true;

        bool isReady = Course.Now.IsReadyToAct || lesson.Id == ThirdSpecial;
        return isReady && lesson.Goal?.SpecialIndex() == special;
    }

    /// <summary>Begins the current lesson, or the next one if it asks for a full meter and has it.</summary>
    public void BeginLesson()
    {
        if (HasFilledMeter)
            Lesson?.GoOn();         // the rival's blows fill the meter, too
        Course.Now.Show();
    }

    internal void Step()
    {
        if (HasFilledMeter && !Robot.state.IsSpecial())
            Lesson?.Pass();
        if (_isInCombo && Robot.state == Stance && fight.Input.Last == fight.Input.Tree)
            CountBlow(null);        // too late for the next blow, or the arrow was missed
    }

    /// <summary>How many times as long as usual a robot's quick-time event waits. In the lesson about combos that is longer after each one that was missed.</summary>
    internal float PatienceWith(AnimationController robot)
    {
        if (robot.state.IsSpecial())
            return Patience;
        if (Lesson is { IsCombo: true })
            return Patience * (1 + fight.Report[Tally.ArrowsMissed]);
        return 1;
    }

    /// <summary>Does what the player wants, if the lesson waits for that.</summary>
    internal void TakeInput()
    {
        SwipeInputBuffer input = fight.Input;
        if (!Robot.bIsReadyToAct)
            return;

        if (Robot.state == UpperBlock && !input.HoldsGuard)
            Robot.SetState(Stance, AnimationController.Blend);
        else if (Course.Now.IsReadyToAct && input.WantsGuard && Lesson?.Input == SwipeDirection.LongTap)
            Robot.SetState(UpperBlock, AnimationController.Blend);
        else if (Course.Now.IsReadyToAct && input.NextBlow() != null)
            Take(input.TakeBlow());
    }

    /// <summary>The player's robot has entered a state: perhaps it has done what the lesson asks for.</summary>
    internal void Follow(eCharacterState ended, eCharacterState begun)
    {
        if (Lesson is not { } lesson)
            return;

        if (lesson.IsCombo && begun.IsBlow())
        {
            eCharacterState first = begun.IsHeavy() ? HP1 : LP1;
            CountBlow(begun - first);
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

    void Take(CustomTreeStructure blow)
    {
        if (Lesson is { } lesson && !lesson.Input.HasFlag(blow.SwipeDirection))
        {
            fight.Input.Last = blow.m_parent!;       // as if it had not been pressed: the next one may be right
            return;
        }
        Robot.SetState(blow.ActionType, AnimationController.Blend);
        if (Lesson is { IsCombo: true })
            fight.Input.WaitForNext(ComboSeconds);
    }

    /// <param name="place">In the combo; null: the combo broke off.</param>
    void CountBlow(int? place)
    {
        _isInCombo = place != null;
        Course.BlowDone.Send(place);
    }
}
