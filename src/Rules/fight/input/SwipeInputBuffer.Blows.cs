namespace Clankdown.Rules;

/// <content>Which blow is meant next: the combo that has begun goes on, and whatever was pressed last before the robot is free counts.</content>
public sealed partial class SwipeInputBuffer
{
    const float MeantSeconds = 0.3f;        // who pressed longer ago has stopped since

    SwipeDirection _lastBlow;
    double _pressedAt;
    double _comboAsked;

    /// <summary>The blow that a robot which is free now should strike. It stays meant until it is taken.</summary>
    public CustomTreeStructure? NextBlow()
    {
        if (SecondaryBuffer.HasContents && BeginsCombo(SecondaryBuffer.Peek()))
        {
            if (!Follows(SecondaryBuffer.Peek()) && Clock.Real.Since(_comboAsked) > MeantSeconds)
            {
                SecondaryBuffer.ClearQueue();
                ClearInputBuffer();
            }
            else
            {
                SkipCombos();
                _comboAsked = Clock.Real.Now;
            }
        }
        if (!SecondaryBuffer.HasContents)
            RepeatLastPress();
        return SecondaryBuffer.HasContents ? SecondaryBuffer.Peek() : null;
    }

    public CustomTreeStructure TakeBlow()
    {
        CustomTreeStructure blow = SecondaryBuffer.Dequeue();
        if (!SecondaryBuffer.HasContents)
            _lastBlow = SwipeDirection.None;
        return blow;
    }

    /// <summary>Nothing that was pressed until now is meant any more.</summary>
    public void ForgetBlows()
    {
        SecondaryBuffer.ClearQueue();
        _lastBlow = SwipeDirection.None;
    }

    /// <summary>Of several combos that wait only the last one is meant: else who presses both keys by turns would strike on for seconds.</summary>
    void SkipCombos()
    {
        int combos = 0;
        foreach (CustomTreeStructure move in SecondaryBuffer)
            combos += BeginsCombo(move) ? 1 : 0;
        for (; combos > 1; combos--)
            do
                SecondaryBuffer.Dequeue();
            while (!BeginsCombo(SecondaryBuffer.Peek()));
    }

    /// <summary>The robot had no time for the press, or a wall stood before it: it begins a combo now.</summary>
    void RepeatLastPress()
    {
        if (_lastBlow == SwipeDirection.None || _mayPush || ShouldBlockInput || Clock.Real.Since(_pressedAt) > MeantSeconds)
            return;

        ClearInputBuffer();
        if (Walk(_lastBlow) is { } first)
            SecondaryBuffer.Enqueue(first);
        (_comboAsked, _lastBlow) = (_pressedAt, SwipeDirection.None);
    }

    /// <summary>A combo of the other kind behind a blow that still runs.</summary>
    bool Follows(CustomTreeStructure first) => first.GetParent is { HasParent: true } && m_animController?.State.IsBlow() == true;

    bool BeginsCombo(CustomTreeStructure move) => m_tree.FirstOrDefault()?.Beginning(move.ActionType) != null;
}
