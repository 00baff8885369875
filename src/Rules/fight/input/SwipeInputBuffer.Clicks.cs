namespace Clankdown.Rules;

/// <content>A click strikes at once. If it then becomes a drag, the blow is taken back.</content>
public sealed partial class SwipeInputBuffer
{
    /// <summary>The light blow that the last click asked for.</summary>
    CustomTreeStructure? _clicked;

    /// <summary>What the player had pressed of a combo before the click, with its time-out.</summary>
    (CustomTreeStructure Node, bool MayForget, double Began, float Seconds) _beforeClick;

    (CustomTreeStructure Node, bool MayForget, double Began, float Seconds) Progress => (Tree.CurrentNode, _mayForget, _windowBegan, _windowSeconds);

    /// <summary>The last tap has become a drag. If its blow has already landed, it stays and the drag's blow follows it.</summary>
    public void TakeBackTap()
    {
        if (_clicked is not { } blow)
            return;

        _clicked = null;
        bool hasBegun = !TryRemove(blow) && m_animController?.State == blow.ActionType;
        if (hasBegun && !m_animController!.DrawBack())
            return;

        _lastBlow = SwipeDirection.None;
        Tree.SetCurrentNode(_beforeClick.Node);
        (_, _mayForget, _windowBegan, _windowSeconds) = _beforeClick;
    }

    /// <summary>Removes a blow that the robot has not begun yet.</summary>
    bool TryRemove(CustomTreeStructure blow)
    {
        if (_mayPush)
        {
            _mayPush = false;
            return true;
        }
        if (SecondaryBuffer.LastOrDefault() != blow)
            return false;

        for (int others = SecondaryBuffer.Count - 1; others > 0; others--)
            SecondaryBuffer.Enqueue(SecondaryBuffer.Dequeue());
        SecondaryBuffer.Dequeue();
        return true;
    }
}
