namespace Clankdown.Game;

/// <content>The first fight teaches: only what the running lesson asks for reaches the robot.</content>
public sealed partial class AnimationController
{
    const float ShortPause = 2;
    const float LongPause = 3;

    void TakeLessonInput(SwipeInputBuffer input)
    {
        FtueController lessons = FtueController.Instance;
        bool waitsForEnd = IsInBlockReaction();         // the end of a guarded blow ends the lesson about guards
        if (!lessons.IsReadyToAct || !bIsReadyToAct || waitsForEnd || GameStateMachine.State == GameState.GamePaused)
            return;

        bool isLesson = lessons.m_FtueCheckPoint == FTUE_CHECKPOINT.CHECKPOINT_0;
        if (input.PrimaryBuffer.HasContents)
        {
            CustomTreeStructure guard = input.PrimaryBuffer.Dequeue();
            if (isLesson && lessons.m_FtueCheckPointStates == FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_5)
                TakeGuard(guard, input);
            input.SecondaryBuffer.ClearQueue();
        }
        else if (input.SecondaryBuffer.HasContents)
        {
            CustomTreeStructure move = input.SecondaryBuffer.Dequeue();
            if (isLesson && IsAskedFor(move, lessons, input))
                Play(move);
            if (lessons.m_FtueCheckPointStates is not (FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_2A or FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3A))
                input.SecondaryBuffer.ClearQueue();
        }
    }

    void TakeGuard(CustomTreeStructure guard, SwipeInputBuffer input)
    {
        if (guard.SwipeDirection == SwipeDirection.LongTap)
            SetState(guard.ActionType, Blend);
        if (guard.SwipeDirection is SwipeDirection.LongTap or SwipeDirection.LongTapRelease)
            input.PrimaryBuffer.ClearQueue();
    }

    /// <summary>Whether the lesson takes this move; it then goes on to its next step.</summary>
    static bool IsAskedFor(CustomTreeStructure move, FtueController lessons, SwipeInputBuffer input)
    {
        bool isTap = move.SwipeDirection == SwipeDirection.Tap, isSwipe = move.SwipeDirection == SwipeDirection.Horizontal;
        switch (lessons.m_FtueCheckPointStates)
        {
            case FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_2 when isTap:
                Finish(lessons, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3, ShortPause);
                lessons.m_FtueIngame?.ForgetBlows();
                Count("Tap_Light");
                return true;

            case FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_2A when isTap:
                if (move.ActionType is >= eCharacterState.LP1 and <= eCharacterState.LP3)
                    lessons.m_FtueIngame?.currentIndex = move.ActionType - eCharacterState.LP1;
                lessons.m_FtueIngame?.UpdateLightCombo();
                return true;

            case FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3 when isSwipe:
                Finish(lessons, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_2A, ShortPause);
                Count("Swipe_Heavy");
                return true;

            case FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3A when isSwipe:
                if (move.ActionType.IsHeavy())
                    lessons.m_FtueIngame?.currentIndex = move.ActionType - eCharacterState.HP1;
                if (move.ActionType == eCharacterState.HP3)
                {
                    Finish(lessons, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_4, ShortPause);
                    Count("Swipe3");
                }
                lessons.m_FtueIngame?.UpdateLightCombo();
                return true;

            case FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_6A or FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_8 or FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_10
                or FTUE_CHECKPOINT_STATES.CHECKPOINT_MAX:      // behind the last lesson, too: the third special may have missed
                input.PrimaryBuffer.ClearQueue();
                return true;

            default:
                return false;
        }
    }

    /// <summary>A string that broke off begins anew when the robot stands again.</summary>
    void RepeatLesson()
    {
        if (!IsPlayers || !Globals.m_IsFirstFight)
            return;

        FtueController lessons = FtueController.Instance;
        bool light = lessons.m_FtueCheckPointStates == FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_2A && prevState != eCharacterState.LP4;
        bool heavy = lessons.m_FtueCheckPointStates == FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3A && prevState != eCharacterState.HP3;
        if (!light && !heavy)
            return;

        SwipeInputBuffer.Instance.ClearInputBuffer();
        SwipeInputBuffer.Instance.ClearBufferQueues();
        lessons.m_FtueIngame?.ForgetBlows();
        if (light)
            lessons.m_FtueIngame?.UpdateLightCombo();
        else
            lessons.m_FtueIngame?.UpdateHeavyCombo();
    }

    /// <summary>The end of a clip can end a lesson; true when the robot then simply stands.</summary>
    bool FinishesLesson()
    {
        if (!IsPlayers || !Globals.m_IsFirstFight)
            return false;

        FtueController lessons = FtueController.Instance;
        switch (lessons.m_FtueCheckPointStates, state)
        {
            case (FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_5, eCharacterState.UpperBlockReaction):
                Count("Block");
                Finish(lessons, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_6, ShortPause);
                SwipeInputBuffer.Instance.ClearBufferQueues();
                SetState(eCharacterState.Stance, Blend);
                return true;

            case (FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_8, eCharacterState.SP1):
                Count("Tap_SP1");
                lessons.IsReadyToAct = false;
                lessons.ProcessCheckPoint();
                return false;

            case (FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_10, eCharacterState.SP2):
                Count("Tap_SP2");
                lessons.IsReadyToAct = false;
                lessons.ProcessCheckPoint();
                return false;

            default:
                return false;
        }
    }

    /// <summary>Three taps and the swipe behind them.</summary>
    static void FinishTapLesson()
    {
        FtueController lessons = FtueController.Instance;
        if (lessons.m_FtueCheckPoint != FTUE_CHECKPOINT.CHECKPOINT_0 || lessons.m_FtueCheckPointStates != FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_2A)
            return;

        lessons.m_FtueIngame?.currentIndex = 3;
        lessons.m_FtueIngame?.UpdateLightCombo();
        Finish(lessons, FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_3A, LongPause);
        Count("Tap3");
    }

    static void Finish(FtueController lessons, FTUE_CHECKPOINT_STATES next, float seconds)
    {
        lessons.IsReadyToAct = false;
        lessons.m_FtueCheckPointStates = next;
        lessons.ProcessIngameNextState(seconds);
    }

    static void Count(string lesson)
    {
        if (Globals.IsFTUEActive)
            QNPluginsManager.SendAnalyticsEvent("FTUE", lesson);
    }
}
