using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Rules;

/// <summary>The tutorial of the first fight: only the input that the current lesson asks for reaches the robot.</summary>
sealed class FightLessons(AnimationController robot)
{
    const eCharacterState AnyBlow = None;
    const float Patience = 1;           // how long a practised combo waits for its next blow
    const float LongestBlow = 2;

    /// <param name="Input">The allowed input; null: all.</param>
    /// <param name="Goal">The blow that completes it, or the scene at whose end it is complete; null: it is completed elsewhere.</param>
    /// <param name="Next">The next lesson; null: the fight's display chooses it.</param>
    /// <param name="Again">Where a special's lesson restarts if the player let its event pass.</param>
    /// <param name="Name">For the statistics.</param>
    sealed record Lesson(SwipeDirection? Input = null, eCharacterState? Goal = null, FTUE_CHECKPOINT_STATES? Next = null, FTUE_CHECKPOINT_STATES? Again = null, string Name = "")
    {
        public bool IsCombo => Goal is LP4 or HP3;
    }

    static readonly Dictionary<FTUE_CHECKPOINT_STATES, Lesson> Lessons = new()
    {
        [CHECKPOINT_STATES_2] = new(SwipeDirection.Tap, AnyBlow, CHECKPOINT_STATES_3, Name: "Tap_Light"),
        [CHECKPOINT_STATES_3] = new(SwipeDirection.Horizontal, AnyBlow, CHECKPOINT_STATES_2A, Name: "Swipe_Heavy"),
        [CHECKPOINT_STATES_2A] = new(SwipeDirection.Tap, LP4, CHECKPOINT_STATES_3A, Name: "Tap3"),
        [CHECKPOINT_STATES_3A] = new(SwipeDirection.Horizontal, HP3, CHECKPOINT_STATES_4, Name: "Swipe3"),
        [CHECKPOINT_STATES_5] = new(SwipeDirection.LongTap, UpperBlockReaction, CHECKPOINT_STATES_6, Name: "Block"),
        [CHECKPOINT_STATES_6A] = new(),
        [CHECKPOINT_STATES_8] = new(Goal: SP1, Again: CHECKPOINT_STATES_6A, Name: "Tap_SP1"),
        [CHECKPOINT_STATES_10] = new(Goal: SP2, Again: CHECKPOINT_STATES_8, Name: "Tap_SP2"),
        [CHECKPOINT_MAX] = new(),       // behind the last lesson: the third special may have missed
    };

    /// <summary>Since when a combo has been waiting for its next blow.</summary>
    double? _waitsSince;

    /// <summary>The special whose event the player has let pass: its lesson is repeated once.</summary>
    eCharacterState _missed;

    static Lesson? Running => ThisFight.TeachesMoves ? Lessons.GetValueOrDefault(Course.Now.State) : null;

    /// <summary>Whether the player should guard a blow, so that one has to come.</summary>
    public static bool NeedsBlow => Running is { Goal: UpperBlockReaction } && Course.Now.IsReadyToAct;

    public static bool TeachesCombo => Running is { IsCombo: true };

    /// <summary>Whether the player is practising a combo: until its last blow has landed, the rival neither strikes nor guards.</summary>
    public static bool NeedsPeace(AnimationController learner) => TeachesCombo || ThisFight.TeachesMoves && learner.state is LP4 or HP3;

    /// <summary>Whether the rival has to stay on its feet, because there are lessons to come.</summary>
    public static bool NeedsRival => ThisFight.TeachesMoves && Course.Now.State <= CHECKPOINT_STATES_11;

    /// <summary>Executes one queued move, if the lesson waits for the player.</summary>
    public void TakeInput(SwipeInputBuffer input)
    {
        bool waitsForEnd = robot.state == UpperBlockReaction;       // the end of a guarded blow ends the lesson about guards
        if (_waitsSince is { } since && Clock.Real.Since(since) >= Patience && !input.SecondaryBuffer.HasContents)
            BreakOff();
        if (!Course.Now.IsReadyToAct || !robot.bIsReadyToAct || waitsForEnd || GameStateMachine.State == GameState.GamePaused)
            return;

        if (input.PrimaryBuffer.HasContents)
        {
            TakeGuard(input.PrimaryBuffer.Dequeue(), input);
            input.SecondaryBuffer.ClearQueue();
        }
        else if (input.SecondaryBuffer.HasContents)
        {
            CustomTreeStructure move = input.SecondaryBuffer.Dequeue();
            if (TryTickOff(move))
            {
                _waitsSince = null;
                robot.Play(move);
                if (Running is { IsCombo: true })
                    input.WaitForNext(LongestBlow);
            }
            else
            {
                input.ClearInputBuffer();       // the next input may be the right one
            }
            if (Running is not { IsCombo: true })
                input.SecondaryBuffer.ClearQueue();
        }
    }

    /// <summary>A blow begins that did not come from the queue.</summary>
    public static void Begin(eCharacterState blow)
    {
        if (Running is { } lesson && lesson.Goal == blow)
            TickOff(blow, lesson);
    }

    /// <summary>A clip is over, and perhaps the lesson with it. True if that has already returned the robot to its stance.</summary>
    public bool End(eCharacterState scene)
    {
        if (!robot.IsPlayers || Running is not { } lesson || lesson.Goal != scene)
            return false;

        if (lesson.Again is { } again && QTEventManager.Instance.InputPercentage == 0 && _missed != scene)
        {
            _missed = scene;
            Course.Now.State = again;
            Course.Now.HasMissed = true;
            Course.Now.Show();
            Course.Now.HasMissed = false;
            return false;
        }

        Finish(lesson);
        if (scene != UpperBlockReaction)
            return false;

        SwipeInputBuffer.Instance.ClearBufferQueues();
        robot.SetState(Stance, AnimationController.Blend);
        return true;
    }

    /// <summary>The robot stands again: a combo waits a moment for its next blow. One that cannot go on starts again.</summary>
    public void Repeat()
    {
        if (!robot.IsPlayers || Running is not { IsCombo: true } lesson || robot.prevState == lesson.Goal)
            return;

        bool goesOn = robot.Deed is LP1 or LP2 or HP1 or HP2;      // it may have dashed after its rival since
        if (goesOn && _waitsSince == null && SwipeInputBuffer.Instance.WaitForNext(Patience))
            _waitsSince = Clock.Real.Now;
        else if (!goesOn || _waitsSince == null)
            BreakOff();
    }

    void BreakOff()
    {
        _waitsSince = null;
        SwipeInputBuffer.Instance.ClearInputBuffer();
        SwipeInputBuffer.Instance.ClearBufferQueues();
        Course.Now.BlowDone?.Invoke(null);
    }

    void TakeGuard(CustomTreeStructure guard, SwipeInputBuffer input)
    {
        if (Running?.Input != SwipeDirection.LongTap)
            return;

        robot.SetState(guard.ActionType, AnimationController.Blend);
        input.PrimaryBuffer.ClearQueue();
    }

    static bool TryTickOff(CustomTreeStructure move)
    {
        if (Running is not { } lesson || lesson.Input is { } only && only != move.SwipeDirection)
            return false;

        TickOff(move.ActionType, lesson);
        return true;
    }

    static void TickOff(eCharacterState blow, Lesson lesson)
    {
        if (lesson.IsCombo)
            Course.Now.BlowDone?.Invoke(blow - (blow.IsHeavy() ? HP1 : LP1));
        if (lesson.Goal == blow || lesson.Goal == AnyBlow)
            Finish(lesson);
    }

    static void Finish(Lesson lesson)
    {
        Analytics.Send("FTUE", lesson.Name);
        Course.Now.IsReadyToAct = false;
        if (lesson.Next is { } next)
            Course.Now.State = next;
        Course.Now.LessonDone?.Invoke();
    }
}
