using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>The tutorial of the first fight: only the input that the current <see cref="RingLesson"/> asks for reaches the robot.</summary>
sealed class FightLessons(AnimationController robot)
{
    const float Patience = 1;           // how long a practised combo waits for its next blow
    const float LongestBlow = 2;

    /// <summary>Since when a combo has been waiting for its next blow.</summary>
    double? _waitsSince;

    /// <summary>The special whose event the player has let pass: its lesson is repeated once.</summary>
    eCharacterState _missed;

    RingLesson? Lesson => robot.Fight.Lesson;

    bool TeachesCombo => Lesson is { IsCombo: true };

    /// <summary>Executes one queued move, if the lesson waits for the player.</summary>
    public void TakeInput(SwipeInputBuffer input)
    {
        bool waitsForEnd = robot.state == UpperBlockReaction;       // the end of a guarded blow ends the lesson about guards
        if (_waitsSince is { } since && Clock.Real.Since(since) >= Patience && input.Waiting.Count == 0)
            BreakOff();
        if (!Course.Now.IsReadyToAct || !robot.bIsReadyToAct || waitsForEnd)
            return;

        if (input.WantsGuard && Lesson?.Input == SwipeDirection.LongTap)
        {
            robot.SetState(UpperBlock, AnimationController.Blend);
        }
        else if (input.NextBlow() != null)
        {
            CustomTreeStructure move = input.TakeBlow();
            if (!TryTickOff(move))
            {
                input.Tree.SetCurrentNode(move.m_parent);       // as if it had not been pressed: the next one may be right
                return;
            }
            _waitsSince = null;
            robot.Play(move);
            if (TeachesCombo)
                input.WaitForNext(LongestBlow);
        }
        else if (robot.state == UpperBlock && !input.HoldsGuard)
        {
            robot.SetState(Stance, AnimationController.Blend);
        }
    }

    /// <summary>A blow begins that did not come from the queue.</summary>
    public void Begin(eCharacterState blow)
    {
        if (Lesson is { } lesson && lesson.Goal == blow)
            TickOff(blow, lesson);
    }

    /// <summary>A clip is over, and perhaps the lesson with it. True if that has already returned the robot to its stance.</summary>
    public bool End(eCharacterState scene)
    {
        RingLesson? lesson = scene.IsSpecial() ? Lesson?.Before : Lesson;      // since a special began, the next lesson is the current one
        if (!robot.IsPlayers || lesson?.Goal != scene)
            return false;

        if (scene.IsSpecial() && robot.Fight.QuickTime.InputPercentage == 0 && _missed != scene)
        {
            _missed = scene;
            Course.Now.Lesson = lesson.Before!.Id;
            Course.Now.Show(hasMissed: true);
            return false;
        }

        lesson.Pass();
        if (scene != UpperBlockReaction)
            return false;

        robot.Fight.Input.Drop();
        robot.SetState(Stance, AnimationController.Blend);
        return true;
    }

    /// <summary>The robot stands again: a combo waits a moment for its next blow. One that cannot go on starts again.</summary>
    public void Repeat()
    {
        if (!robot.IsPlayers || Lesson is not { IsCombo: true } lesson || robot.prevState == lesson.Goal)
            return;

        bool goesOn = robot.Deed is LP1 or LP2 or HP1 or HP2;      // it may have dashed after its rival since
        if (goesOn && _waitsSince == null && robot.Fight.Input.WaitForNext(Patience))
            _waitsSince = Clock.Real.Now;
        else if (!goesOn || _waitsSince == null)
            BreakOff();
    }

    void BreakOff()
    {
        _waitsSince = null;
        robot.Fight.Input.Drop();
        Course.Now.BlowDone?.Invoke(null);
    }

    bool TryTickOff(CustomTreeStructure move)
    {
        if (Lesson is not { } lesson)
            return true;
        if (!lesson.Input.HasFlag(move.SwipeDirection))
            return false;

        TickOff(move.ActionType, lesson);
        return true;
    }

    static void TickOff(eCharacterState blow, RingLesson lesson)
    {
        if (lesson.IsCombo)
            Course.Now.BlowDone?.Invoke(blow - (blow.IsHeavy() ? HP1 : LP1));
        if (lesson.Goal == blow || lesson.Goal == RingLesson.AnyBlow)
            lesson.Pass();
    }
}
