namespace Clankdown.Rules;

/// <content>What the player's input asks of this robot.</content>
public sealed partial class AnimationController : IPlayersRobot
{
    eCharacterState IPlayersRobot.State => state;

    /// <summary>Takes the player's input from now on: it has come into the ring.</summary>
    public void ChangeInputActiveIndex(int slot)
    {
        SwipeInputBuffer.Instance.Init(this);
        SwipeInputBuffer.Instance.ActiveIndex = slot;
    }

    public void PerformSpecialMove(eCharacterState special) => SpecialScene.Try(special);

    public void ExecuteQTE(eCharacterState action) => ComboEvent.Strike(action);
    public void StopQTE() => ComboEvent.Miss();
    public void AskAgain() => RobotView.Now.AskAgain();

    /// <summary>What the player asks for: one queued move at a time, as soon as the robot may act.</summary>
    public void PrecessSwipeInputBuffer()
    {
        SwipeInputBuffer input = SwipeInputBuffer.Instance;
        if (input.m_animController != this)     // it is on its way out of the ring
            return;

        if (state.IsReaction() || specialMeter.IsAsked)      // whoever clicks on, as a special's quick-time event asks, wants no blow
        {
            input.SecondaryBuffer.ClearQueue();
            input.ClearInputBuffer();
        }
        if (Globals.m_IsFirstFight)
        {
            Lessons.TakeInput(input);
        }
        else if (bIsReadyToAct && input.PrimaryBuffer.HasContents)
        {
            SetState(input.PrimaryBuffer.Dequeue().ActionType, Blend);
            input.SecondaryBuffer.ClearQueue();
        }
        else if (bIsReadyToAct && input.TakeBlow() is { } blow)
        {
            Play(blow);
        }
    }
}
