namespace Clankdown.Game;

/// <content>What the player asks for: one queued move at a time, as soon as the robot may act.</content>
public sealed partial class AnimationController
{
    public void PrecessSwipeInputBuffer()
    {
        SwipeInputBuffer input = SwipeInputBuffer.Instance;
        if (input.m_animController != this)     // it is on its way out of the ring
            return;
        if (state.IsReaction())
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

    /// <summary>After a tag the buffer is told which robot fights.</summary>
    public void ChangeInputActiveIndex(int slot) => GetSwipeInputBuffer().ActiveIndex = slot;

    public void InitSwipeSystem() => SetSwipeReferences();

    public SwipeInputBuffer GetSwipeInputBuffer()
    {
        SetSwipeReferences();
        return SwipeInputBuffer.Instance;
    }

    void SetSwipeReferences() => SwipeInputBuffer.Instance.Init(this);

    internal void Play(CustomTreeStructure move)
    {
        SetState(move.ActionType, Blend);
        CheckForQTE(move.QTevent);
    }
}
