namespace Clankdown.Rules;

/// <summary>
/// Input buffering: turns the player's codes into moves that wait until the robot is ready. Each code leads one node down the input tree,
/// which is reset after a time-out. Its timers ignore pause and slow motion. Specials wait in SpecialPowerMeter.Asked.cs.
/// </summary>
public sealed partial class SwipeInputBuffer : Component
{
    const int PrimaryLimit = 5;
    const int SecondaryLimit = 10;

    /// <summary>The input tree; its current node is what the player has pressed of a combo.</summary>
    public CustomTreeStructure Tree = new();

    /// <summary>When the move that was reached last is queued, the combo is given up, and closed input opens again.</summary>
    TimeOut _push, _forget, _reopen;

    internal TagTeamController Fight = null!;

    /// <summary>Moves that interrupt others: the guard.</summary>
    public CustomQueueStructure PrimaryBuffer { get; } = new(PrimaryLimit);

    public CustomQueueStructure SecondaryBuffer { get; } = new(SecondaryLimit);

    /// <summary>Whether everything that the player asked for has been done.</summary>
    public bool IsEmpty => !_push.IsSet && !PrimaryBuffer.HasContents && !SecondaryBuffer.HasContents;

    /// <summary>How often the player has asked for something other than the guard, also in vain.</summary>
    public int Presses { get; private set; }

    public InputState State { get; set; }

    /// <summary>Updated before the robots, so that they find in this step what has become due.</summary>
    protected override int Order => -10;

    AnimationController Robot => Fight.Players.InRing.m_acRobot;

    public void AddInputToBuffer(SwipeDirection code)
    {
        if (code is SwipeDirection.Tap or SwipeDirection.Left or SwipeDirection.Right)
            CountPress();
        if (GameStateMachine.IsPaused)
            return;

        if (State == InputState.Event)
        {
            Fight.QuickTime.ReceiveInputs(code);
            return;
        }
        if (code is SwipeDirection.Right or SwipeDirection.Left)
            code = SwipeDirection.Horizontal;
        if (code is SwipeDirection.Horizontal or SwipeDirection.Tap)
            (_lastBlow, _pressedAt) = (code, Clock.Real.Now);
        _clicked = null;
        if (State == InputState.Closed)
            return;

        var before = (Tree.CurrentNode, _forget);
        if (Walk(code) is not { } reached)
            return;

        _push = new(reached.m_pushTime);
        if (code == SwipeDirection.Tap)
            (_clicked, _beforeClick) = (reached, before);
    }

    public void CountPress() => Presses++;

    /// <summary>Queues the move of the current node.</summary>
    public void PushInput()
    {
        _push = default;
        CustomTreeStructure move = Tree.CurrentNode;
        if (BeginsCombo(move))
            _comboAsked = Clock.Real.Now;
        (move.IsHighPriority ? PrimaryBuffer : SecondaryBuffer).Enqueue(move);
    }

    /// <summary>Drops all blows that wait, and the combo that was begun. The very last press may still count, and a held guard stays.</summary>
    public void Clear()
    {
        _push = default;
        SecondaryBuffer.Clear();
        ReturnToRoot();
    }

    /// <summary>Sets the time-out for the next code of a combo. False if none has begun.</summary>
    public bool WaitForNext(float seconds)
    {
        if (Tree.CurrentNode == Tree)
            return false;

        _forget = new(seconds);
        return true;
    }

    /// <summary>Drops everything, and ignores the player for these real seconds; 0 or less: until <see cref="Open"/>.</summary>
    public void Close(float seconds = 0)
    {
        Clear();
        PrimaryBuffer.Clear();
        _lastBlow = SwipeDirection.None;
        CloseFor(seconds);
    }

    /// <summary>Ends <see cref="Close"/>. A quick-time event keeps the input until it is over.</summary>
    public void Open()
    {
        if (State == InputState.Closed)
            State = InputState.Open;
        Clear();
        PrimaryBuffer.Clear();
    }

    protected override void OnStart()
    {
        if (Garage.Instance.Team is [var first, ..])
            Tree = InputTreeLoader.Load(first.m_strRobotName);
    }

    protected override void OnStep()
    {
        if (State == InputState.Closed && _reopen.IsDue)
            Open();
        if (_push.IsDue)
            PushInput();
        if (_forget.IsDue)
            ReturnToRoot();
    }

    void CloseFor(float seconds)
    {
        State = InputState.Closed;
        _reopen = seconds > 0 ? new(seconds) : default;
    }

    internal void ReturnToRoot()
    {
        Tree.SetCurrentNode(Tree);
        _forget = default;
    }

    /// <summary>The node to which the code leads; null if there is none.</summary>
    CustomTreeStructure? Walk(SwipeDirection code)
    {
        if (!Tree.AddInputToBuffer(code))
            return null;

        CustomTreeStructure reached = Tree.CurrentNode;
        _forget = new(reached.m_upperTimeRange);
        if (reached.BloclInputTime > 0)
            CloseFor(reached.BloclInputTime);
        return reached;
    }

    /// <summary>In real seconds.</summary>
    readonly struct TimeOut(float seconds)
    {
        readonly double _began = Clock.Real.Now;

        public bool IsSet { get; } = true;
        public bool IsDue => IsSet && Clock.Real.Since(_began) >= seconds;
    }
}
