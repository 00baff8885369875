namespace Clankdown.Rules;

/// <summary>
/// Input buffering: what the player wants the robot to do next, a special, a guard or blows. Blows wait until it is ready; each leads one node down the input tree,
/// which is reset after a time-out. Times are real ones, except for a special: they ignore pause and slow motion.
/// </summary>
public sealed class SwipeInputBuffer : Component
{
    const int MostBlows = 10;
    const float MeantSeconds = 0.3f;        // older presses are ignored
    const float SpecialSeconds = 2;         // so long a special waits for a robot that is neither hit nor on the floor, nor in a quick-time event

    /// <summary>The input tree; its current node is what the player has pressed of a combo.</summary>
    public CustomTreeStructure Tree = new();

    /// <summary>When the blow that was reached last is queued, the combo is given up, and closed input opens again.</summary>
    TimeOut _push, _forget, _reopen;

    double? _guardedAt;                     // while the guard is held: since when
    SwipeDirection _lastPress;              // None once the robot has followed it
    double _pressedAt;
    double _comboAsked;                     // when the first of the waiting blows was queued
    CustomTreeStructure? _clicked;          // the blow of the last press
    float _specialWaits;                    // seconds

    internal TagTeamController Fight = null!;

    /// <summary>The special that was asked for and has not begun yet, 0 to 2.</summary>
    public int? Special { get; private set; }

    public CustomQueueStructure Blows { get; } = new(MostBlows);

    /// <summary>How often the player has asked for something other than the guard, also in vain.</summary>
    public int Presses { get; private set; }

    public InputState State { get; set; }

    public bool HoldsGuard => _guardedAt != null;

    /// <summary>Whether the guard comes next: a blow that is pressed while it is held comes before it.</summary>
    public bool WantsGuard => State == InputState.Open && _guardedAt is { } since && (since >= _pressedAt || Clock.Real.Since(_pressedAt) >= MeantSeconds);

    /// <summary>Whether the next blow of a running combo was pressed.</summary>
    public bool HoldsRestOfCombo => Blows.HasContents && !BeginsCombo(Blows.Peek());

    /// <summary>Updated before the robots, so that they find in this step what has become due.</summary>
    protected override int Order => -10;

    AnimationController Robot => Fight.Players.InRing.m_acRobot;

    /// <summary>The player presses something, or tells in each step whether the guard is held.</summary>
    public void AddInputToBuffer(SwipeDirection code)
    {
        if (code is SwipeDirection.LongTap or SwipeDirection.LongTapRelease)
        {
            _guardedAt = code == SwipeDirection.LongTap ? _guardedAt ?? Clock.Real.Now : null;
            return;
        }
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
        (_lastPress, _pressedAt, _clicked) = (code, Clock.Real.Now, null);
        if (State == InputState.Closed || Walk(code) is not { } reached)
            return;

        _clicked = reached;
        _push = new(reached.m_pushTime);
    }

    public void CountPress() => Presses++;

    /// <summary>Asks for a special, 0 to 2. Null takes that back.</summary>
    public void Ask(int? special) => (Special, _specialWaits) = (special, 0);

    /// <summary>The last click has become a drag: its light blow is taken back. If that has already landed, it stays, and the drag's blow follows it.</summary>
    public void TakeBackTap()
    {
        if (_clicked is not { SwipeDirection: SwipeDirection.Tap } blow)
            return;

        if (_push.IsSet)
            _push = default;
        else if (Blows.LastOrDefault() == blow)
            Blows.RemoveAt(Blows.Count - 1);
        else if (Robot.state == blow.ActionType && !Robot.DrawBack())
            return;

        Tree.SetCurrentNode(blow.m_parent);
    }

    /// <summary>Queues the blow of the current node.</summary>
    public void PushInput()
    {
        _push = default;
        CustomTreeStructure blow = Tree.CurrentNode;
        if (blow.IsHighPriority)
            Blows.Clear();
        if (BeginsCombo(blow))
            _comboAsked = Clock.Real.Now;
        Blows.Enqueue(blow);
    }

    /// <summary>
    /// The blow that a robot which is free now should strike. It stays buffered until it is taken. A running combo goes on;
    /// of other presses that came before the robot was free, only the last one counts.
    /// </summary>
    public CustomTreeStructure? NextBlow()
    {
        if (Blows.HasContents && BeginsCombo(Blows.Peek()))
        {
            bool isOld = Clock.Real.Since(_comboAsked) > MeantSeconds;
            if (isOld && !Follows(Blows.Peek()))
                Clear();
            else
                Blows.RemoveRange(0, Blows.FindLastIndex(BeginsCombo));
            _comboAsked = Clock.Real.Now;
        }
        if (!Blows.HasContents)
            RepeatLastPress();
        return Blows.HasContents ? Blows.Peek() : null;
    }

    public CustomTreeStructure TakeBlow()
    {
        CustomTreeStructure blow = Blows.Dequeue();
        if (!Blows.HasContents)
            _lastPress = SwipeDirection.None;
        return blow;
    }

    /// <summary>Drops all blows that wait, and the combo that was begun. The very last press may still count.</summary>
    public void Clear()
    {
        _push = default;
        Blows.Clear();
        ReturnToRoot();
    }

    /// <summary>Drops everything that was pressed.</summary>
    public void Forget()
    {
        Clear();
        _lastPress = SwipeDirection.None;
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
        Forget();
        CloseFor(seconds);
    }

    /// <summary>Ends <see cref="Close"/>. A quick-time event keeps the input until it is over.</summary>
    public void Open()
    {
        if (State == InputState.Closed)
            State = InputState.Open;
        Clear();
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
        _specialWaits = Robot.state.IsHitReaction() || Robot.state.IsDown() || Fight.QuickTime.IsActive ? 0 : _specialWaits + Clock.Game.Step;
        if (_specialWaits >= SpecialSeconds)
            Special = null;
    }

    void CloseFor(float seconds)
    {
        State = InputState.Closed;
        _reopen = seconds > 0 ? new(seconds) : default;
    }

    void ReturnToRoot()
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

    /// <summary>Begins a combo with the last press, if the robot could not follow it until now.</summary>
    void RepeatLastPress()
    {
        if (_lastPress == SwipeDirection.None || _push.IsSet || State == InputState.Closed || Clock.Real.Since(_pressedAt) > MeantSeconds)
            return;

        ReturnToRoot();
        if (Walk(_lastPress) is { } first)
            Blows.Enqueue(first);
        _comboAsked = _pressedAt;
        _lastPress = SwipeDirection.None;
    }

    /// <summary>A combo of the other kind behind a blow that is still running.</summary>
    bool Follows(CustomTreeStructure first) => first.m_parent is { m_parent: not null } && Robot.state.IsBlow();

    bool BeginsCombo(CustomTreeStructure move) => Tree.Beginning(move.ActionType) != null;

    /// <summary>In real seconds.</summary>
    readonly struct TimeOut(float seconds)
    {
        readonly double _began = Clock.Real.Now;

        public bool IsSet { get; } = true;
        public bool IsDue => IsSet && Clock.Real.Since(_began) >= seconds;
    }
}
