using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>Applies the player's input to this robot.</content>
public sealed partial class AnimationController : IPlayersRobot
{
    const float TimeToGuard = 0.05f;

    /// <summary>The playing of a blow that is not meant any more.</summary>
    ClipRun? _drawnBack;

    eCharacterState IPlayersRobot.State => state;

    bool IsDrawnBack => _drawnBack != null && _drawnBack == animState && state.IsLight() && BlowGiven.IsComing;

    public void PerformSpecialMove(eCharacterState special) => SpecialScene.Try(special);

    bool IPlayersRobot.DrawBack()
    {
        _drawnBack = animState;
        return IsDrawnBack;
    }

    public void ExecuteQTE(eCharacterState action) => ComboEvent.Strike(action);
    public void StopQTE() => ComboEvent.Miss();
    public void AskAgain() => RobotView.Now.AskAgain();

    /// <summary>Executes the player's input: one queued move at a time, as soon as the robot may act.</summary>
    public void PrecessSwipeInputBuffer()
    {
        SwipeInputBuffer input = SwipeInputBuffer.Instance;
        if (input.m_animController != this)     // it is on its way out of the ring
            return;

        if (specialMeter.IsAsked)      // these clicks are meant for the special's quick-time event
            input.ForgetBlows();
        if (specialMeter.IsAsked || state.IsReaction() && !bIsReadyToAct)
        {
            input.SecondaryBuffer.ClearQueue();
            input.ClearInputBuffer();
        }
        if (Globals.m_IsFirstFight)
        {
            Lessons.TakeInput(input);
        }
        else if (bIsReadyToAct && input.PrimaryBuffer.HasContents && !MayFinish(input))
        {
            SetState(input.PrimaryBuffer.Dequeue().ActionType, Blend);
            input.ForgetBlows();
        }
        else if ((bIsReadyToAct || IsDrawnBack) && !Fight.IsTagWaiting && input.NextBlow() is { } blow && MayBegin(blow.ActionType))
        {
            if (IsDrawnBack)
                state = prevState;
            Play(input.TakeBlow());
        }
    }

    /// <summary>Whether the rest of a combo that lands was pressed before the guard.</summary>
    bool MayFinish(SwipeInputBuffer input) => state.IsBlow() && opponentAnimController.state.IsHitReaction() && input.HoldsRestOfCombo;

    /// <summary>A new combo waits until the rival could guard its first blow, so that no two of them become one without an end.</summary>
    bool MayBegin(eCharacterState blow)
    {
        AnimationController rival = opponentAnimController;
        if (blow is not (LP1 or HP1) || !rival.state.IsHitReaction() || rival.state.IsDown() || rival.bIsReadyToAct || rival.animState is not { Speed: > 0 } reeling)
            return true;

        AnimationInfo row = RowOf(blow);
        return (rival.Row.animOverFrameTime - reeling.Time) / reeling.Speed + TimeToGuard < row.hitFrameTime / robotConfiguration.SpeedOf(row.SpeedKey);
    }
}
