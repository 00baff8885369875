namespace Clankdown.Rules;

/// <content>How blows are buffered: a running combo goes on; of other presses that came before the robot was free, only the last one counts.</content>
public sealed partial class SwipeInputBuffer
{
    const float MeantSeconds = 0.3f;        // older presses are ignored

    SwipeDirection _lastBlow;
    double _pressedAt;
    double _comboAsked;

    /// <summary>Whether the next blow of a running combo was pressed.</summary>
    public bool HoldsRestOfCombo => SecondaryBuffer.HasContents && !BeginsCombo(SecondaryBuffer.Peek());

    /// <summary>The blow that a robot which is free now should strike. It stays buffered until it is taken.</summary>
    public CustomTreeStructure? NextBlow()
    {
        if (SecondaryBuffer.HasContents && BeginsCombo(SecondaryBuffer.Peek()))
        {
            if (!Follows(SecondaryBuffer.Peek()) && Clock.Real.Since(_comboAsked) > MeantSeconds)
            {
                Clear();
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

    /// <summary>The guard interrupts: blows that were pressed before it are forgotten.</summary>
    public CustomTreeStructure TakeGuard()
    {
        SecondaryBuffer.Clear();
        _lastBlow = SwipeDirection.None;
        return PrimaryBuffer.Dequeue();
    }

    /// <summary>Of several waiting combos only the last one counts. Otherwise the robot would go on striking for seconds after the last press.</summary>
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

    /// <summary>Begins a combo with the last press, if the robot could not follow it until now.</summary>
    void RepeatLastPress()
    {
        if (_lastBlow == SwipeDirection.None || _push.IsSet || State == InputState.Closed || Clock.Real.Since(_pressedAt) > MeantSeconds)
            return;

        ReturnToRoot();
        if (Walk(_lastBlow) is { } first)
            SecondaryBuffer.Enqueue(first);
        _comboAsked = _pressedAt;
        _lastBlow = SwipeDirection.None;
    }

    /// <summary>A combo of the other kind behind a blow that is still running.</summary>
    bool Follows(CustomTreeStructure first) => first.m_parent is { m_parent: not null } && Robot.state.IsBlow();

    bool BeginsCombo(CustomTreeStructure move) => Tree.Beginning(move.ActionType) != null;
}
