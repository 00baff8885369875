namespace Clankdown.Rules;

/// <content>A click strikes before anybody knows whether it will become a drag. If it does, it has never been.</content>
public sealed partial class SwipeInputBuffer
{
    /// <summary>The light blow that the last click asked for.</summary>
    CustomTreeStructure? _clicked;

    (CustomTreeStructure Place, bool MayForget, double Began, float Seconds) _before;

    (CustomTreeStructure Place, bool MayForget, double Began, float Seconds) Place => (Tree.CurrentNode, _mayForget, _windowBegan, _windowSeconds);

    /// <summary>The last tap was the beginning of a drag. Once its blow has landed it stays, and what the drag asks for follows.</summary>
    public void TakeBackTap()
    {
        if (_clicked is not { } blow)
            return;

        _clicked = null;
        if (!Withdraw(blow) && m_animController is { } robot && robot.State == blow.ActionType && !robot.DrawBack())
            return;

        _lastBlow = SwipeDirection.None;
        Tree.SetCurrentNode(_before.Place);
        (_, _mayForget, _windowBegan, _windowSeconds) = _before;
    }

    /// <summary>True when the robot has not begun the blow yet.</summary>
    bool Withdraw(CustomTreeStructure blow)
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
