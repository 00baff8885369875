using System.Numerics;
using static Clankdown.Game.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Game;

/// <content>What the first fight's lessons want of the display: some of it stays away until its turn comes.</content>
public sealed partial class HUDScreen
{
    const float LessonTween = 0.25f;

    readonly List<TweenPosition> _introductions = [];

    FtueController Tutor => FtueController.Instance;

    /// <summary>Sections of the player's special meter that are full.</summary>
    public int FullSections => (int)(Player?.specialMeter?.sp_level ?? 0) / (int)SpecialPowerMeter.SP_LEVEL.LEVEL_1;

    /// <summary>Meters and special buttons wait below the screen, as far from its edge as they will stand above it.</summary>
    public void HideSpBarInFTUE()
    {
        foreach (Node node in _left.Meter.Select(bar => bar.Parent!).Concat(_specials.Select(special => special.Node)).Concat(_right.Meter))
        {
            TweenPosition way = node.Add<TweenPosition>();
            Vector3 below = node.Position - Vector3.UnitY * (2 * node.World.Y + Screen.Height);
            (way.From, way.To, way.Duration, way.Clock) = (below, node.Position, LessonTween, Clock.Game);
            way.Reset();
            way.Enabled = false;
            _introductions.Add(way);
        }
    }

    public void IntroduceSpBar()
    {
        if (IsFirstLesson)
            _introductions.ForEach(way => way.PlayForward());
    }

    /// <summary>Lets the bench appear.</summary>
    public void IntroducePlayers()
    {
        if (!IsFirstLesson)
            return;

        foreach (TagButton button in _playerButtons.Skip(1))
            button.Appear();
    }

    /// <summary>Some lessons last until a section of the meter is full. It may have been full before: the rival's blows fill it too.</summary>
    void PassSectionLesson()
    {
        if (!IsLesson || Player is not { state: var state } || state.IsSpecial())
            return;

        int full = FullSections;
        switch (Tutor.m_FtueCheckPointStates)
        {
            case CHECKPOINT_STATES_6A when full >= 1:
                PassLesson("Fight_To_SP1", CHECKPOINT_STATES_7);
                break;
            case CHECKPOINT_STATES_8:
                for (int section = 0; section < full; section++)
                    Tutor.m_FtueIngame?.CloseSp2BtnAnim(section);
                if (full >= 2)
                    PassLesson("Fight_To_SP2", CHECKPOINT_STATES_9);
                break;
            case CHECKPOINT_STATES_10:
                for (int section = 0; section < full; section++)
                    Tutor.m_FtueIngame?.CloseSp3BtnAnim(section);
                if (full >= 3)
                    PassLesson("Fight_To_SP3", CHECKPOINT_STATES_11);
                break;
        }
    }

    /// <summary>Each lesson allows one special, and is over with it. False refuses the press.</summary>
    bool PassLessonOf(int special)
    {
        if (Player is not { bIsReadyToAct: true } || Opponent is not { bIsReadyToAct: true })
            return false;

        switch (Tutor.m_FtueCheckPointStates)
        {
            case CHECKPOINT_STATES_7 when Tutor.bInGameStateReady && special == 0:
                LeaveTask(CHECKPOINT_STATES_8);
                return true;
            case CHECKPOINT_STATES_9 when Tutor.bInGameStateReady && special == 1:
                LeaveTask(CHECKPOINT_STATES_10);
                return true;
            case CHECKPOINT_STATES_11 when special == 2:
                PassLesson("Tap_SP3", CHECKPOINT_MAX);
                Tutor.m_FtueIngame?.CloseDialogWithoutCallback();      // the special's name comes there
                return true;
            case CHECKPOINT_MAX:
                return true;
            default:
                return false;
        }
    }

    /// <summary>The special has begun, and its name comes where the task stood. The task returns to be ticked off when the event was answered, too.</summary>
    void LeaveTask(FTUE_CHECKPOINT_STATES next)
    {
        Tutor.m_FtueCheckPointStates = next;
        Tutor.m_FtueIngame?.CloseDialogWithoutCallback();
        Tutor.m_FtueIngame?.HideAllAnimTransform();
    }

    void PassLesson(string step, FTUE_CHECKPOINT_STATES next)
    {
        if (Globals.IsFTUEActive)
            QNPluginsManager.SendAnalyticsEvent(Lesson, step);
        Tutor.IsReadyToAct = false;
        Tutor.m_FtueCheckPointStates = next;
        Tutor.PassTask();
    }
}
