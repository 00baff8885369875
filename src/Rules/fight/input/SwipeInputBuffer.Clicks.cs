namespace Clankdown.Rules;

/// <content>A click strikes at once. If it then becomes a drag, the blow is taken back.</content>
public sealed partial class SwipeInputBuffer
{
    /// <summary>The light blow that the last click asked for.</summary>
    CustomTreeStructure? _clicked;

    /// <summary>What the player had pressed of a combo before the click, with its time-out.</summary>
    (CustomTreeStructure Node, TimeOut Forget) _beforeClick;

    /// <summary>The last tap has become a drag. If its blow has already landed, it stays and the drag's blow follows it.</summary>
    public void TakeBackTap()
    {
        if (_clicked is not { } blow)
            return;

        _clicked = null;
        bool hasBegun = !TryRemove(blow) && Robot.state == blow.ActionType;
        if (hasBegun && !Robot.DrawBack())
            return;

        _lastBlow = SwipeDirection.None;
        Tree.SetCurrentNode(_beforeClick.Node);
        _forget = _beforeClick.Forget;
    }

    /// <summary>Removes a blow that the robot has not begun yet.</summary>
    bool TryRemove(CustomTreeStructure blow)
    {
        if (_push.IsSet)
        {
            _push = default;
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
