using static Clankdown.Game.FTUE_CHECKPOINT_STATES;
using static Clankdown.Game.eCharacterState;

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
            if (isLesson && lessons.m_FtueCheckPointStates == CHECKPOINT_STATES_5)
                TakeGuard(guard, input);
            input.SecondaryBuffer.ClearQueue();
        }
        else if (input.SecondaryBuffer.HasContents)
        {
            CustomTreeStructure move = input.SecondaryBuffer.Dequeue();
            if (isLesson && PassLessonOf(move, lessons, input))
                Play(move);
            if (lessons.m_FtueCheckPointStates is not (CHECKPOINT_STATES_2A or CHECKPOINT_STATES_3A))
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

    /// <summary>A move that the lesson asks for brings it on. False refuses any other.</summary>
    static bool PassLessonOf(CustomTreeStructure move, FtueController lessons, SwipeInputBuffer input)
    {
        bool isTap = move.SwipeDirection == SwipeDirection.Tap, isSwipe = move.SwipeDirection == SwipeDirection.Horizontal;
        switch (lessons.m_FtueCheckPointStates)
        {
            case CHECKPOINT_STATES_2 when isTap:
                Finish(lessons, CHECKPOINT_STATES_3, ShortPause);
                lessons.m_FtueIngame?.ForgetBlows();
                Count("Tap_Light");
                return true;

            case CHECKPOINT_STATES_2A when isTap:
                if (move.ActionType is >= LP1 and <= LP3)
                    lessons.m_FtueIngame?.currentIndex = move.ActionType - LP1;
                lessons.m_FtueIngame?.UpdateLightCombo();
                return true;

            case CHECKPOINT_STATES_3 when isSwipe:
                Finish(lessons, CHECKPOINT_STATES_2A, ShortPause);
                Count("Swipe_Heavy");
                return true;

            case CHECKPOINT_STATES_3A when isSwipe:
                if (move.ActionType.IsHeavy())
                    lessons.m_FtueIngame?.currentIndex = move.ActionType - HP1;
                if (move.ActionType == HP3)
                {
                    Finish(lessons, CHECKPOINT_STATES_4, ShortPause);
                    Count("Swipe3");
                }
                lessons.m_FtueIngame?.UpdateLightCombo();
                return true;

            case CHECKPOINT_STATES_6A or CHECKPOINT_STATES_8 or CHECKPOINT_STATES_10
                or CHECKPOINT_MAX:      // behind the last lesson, too: the third special may have missed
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
        bool light = lessons.m_FtueCheckPointStates == CHECKPOINT_STATES_2A && prevState != LP4;
        bool heavy = lessons.m_FtueCheckPointStates == CHECKPOINT_STATES_3A && prevState != HP3;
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
            case (CHECKPOINT_STATES_5, UpperBlockReaction):
                Count("Block");
                Finish(lessons, CHECKPOINT_STATES_6, ShortPause);
                SwipeInputBuffer.Instance.ClearBufferQueues();
                SetState(Stance, Blend);
                return true;

            case (CHECKPOINT_STATES_8, SP1):
                Count("Tap_SP1");
                lessons.IsReadyToAct = false;
                lessons.ProcessCheckPoint();
                return false;

            case (CHECKPOINT_STATES_10, SP2):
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
        if (lessons.m_FtueCheckPoint != FTUE_CHECKPOINT.CHECKPOINT_0 || lessons.m_FtueCheckPointStates != CHECKPOINT_STATES_2A)
            return;

        lessons.m_FtueIngame?.currentIndex = 3;
        lessons.m_FtueIngame?.UpdateLightCombo();
        Finish(lessons, CHECKPOINT_STATES_3A, LongPause);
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
