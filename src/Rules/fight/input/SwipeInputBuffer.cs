namespace Clankdown.Rules;

/// <summary>
/// Input buffering: turns the player's codes into moves that wait until the robot is ready. Each code leads one node down the input tree,
/// which is reset after a time-out. Its timers ignore pause and slow motion. Specials wait in SpecialPowerMeter.Asked.cs.
/// </summary>
public sealed partial class SwipeInputBuffer : Component
{
    const string HandlerName = "Gesture Input Handler";
    const int PrimaryLimit = 5;
    const int SecondaryLimit = 10;

    /// <summary>The input tree; its current node is what the player has pressed of a combo.</summary>
    public CustomTreeStructure Tree = new();

    /// <summary>The player's robot in the ring.</summary>
    public IPlayersRobot? m_animController;

    public BasicGesturesSample? m_basicGestureSample;

    // the move that was reached last, and when it is queued
    bool _mayPush;
    double _pushBegan;
    float _pushSeconds;
    // the time-out for the next code of a combo
    bool _mayForget = true;
    double _windowBegan;
    float _windowSeconds;
    double _blockBegan;
    float _blockSeconds;

    public static SwipeInputBuffer Instance => One<SwipeInputBuffer>("Swipe Input Buffer");

    /// <summary>Moves that interrupt others: the guard.</summary>
    public CustomQueueStructure PrimaryBuffer { get; } = new(PrimaryLimit);

    public CustomQueueStructure SecondaryBuffer { get; } = new(SecondaryLimit);

    /// <summary>Whether everything that the player asked for has been done.</summary>
    public bool IsEmpty => !_mayPush && !PrimaryBuffer.HasContents && !SecondaryBuffer.HasContents;

    /// <summary>How often the player has asked for something other than the guard, also in vain.</summary>
    public int Presses { get; private set; }

    public bool ShouldBlockInput { get; set; }

    /// <summary>Sends all codes to a quick-time event.</summary>
    public bool ShouldLockBuffer { get; set; }

    public bool ShouldRecordTap
    {
        get => m_basicGestureSample?.m_shouldRecordTap == true;
        set
        {
            if (m_basicGestureSample != null)
                m_basicGestureSample.m_shouldRecordTap = value;
        }
    }

    /// <summary>Updated before the robots, so that they find in this step what has become due.</summary>
    protected override int Order => -10;

    public static void Init() => _ = Instance;
    public void Init(BasicGesturesSample hands) => m_basicGestureSample = hands;
    public void Init(IPlayersRobot robot) => m_animController = robot;

    /// <summary>From now on this robot, which has come into the ring, gets the player's input; it begins with none.</summary>
    public void Serve(IPlayersRobot robot)
    {
        Init(robot);
        InitMembers();
        ClearInputBuffer();
        ClearBufferQueues();
    }

    public void AddInputToBuffer(SwipeDirection code)
    {
        if (code is SwipeDirection.Tap or SwipeDirection.Left or SwipeDirection.Right)
            CountPress();
        if (GameStateMachine.State == GameState.GamePaused || ShouldBlockInput && ShouldLockBuffer)
            return;

        if (ShouldLockBuffer)
        {
            TransmitInputToPlayer(code);
            return;
        }
        if (code is SwipeDirection.Right or SwipeDirection.Left)
            code = SwipeDirection.Horizontal;
        if (code is SwipeDirection.Horizontal or SwipeDirection.Tap)
            (_lastBlow, _pressedAt) = (code, Clock.Real.Now);
        _clicked = null;
        if (ShouldBlockInput)
            return;

        var before = Progress;
        if (Walk(code) is not { } reached)
            return;

        _mayPush = true;
        _pushBegan = Clock.Real.Now;
        _pushSeconds = reached.m_pushTime;
        if (code == SwipeDirection.Tap)
            (_clicked, _beforeClick) = (reached, before);
    }

    public void CountPress() => Presses++;

    public void TransmitInputToPlayer(SwipeDirection code) => QTEventManager.Instance.ReceiveInputs(code);

    /// <summary>Queues the move of the current node.</summary>
    public void PushInput()
    {
        _mayPush = false;
        CustomTreeStructure move = Tree.CurrentNode;
        if (BeginsCombo(move))
            _comboAsked = Clock.Real.Now;
        (move.IsHighPriority ? PrimaryBuffer : SecondaryBuffer).Enqueue(move);
    }

    /// <summary>Returns to the root; what is about to be queued stays.</summary>
    public void ClearInputBuffer()
    {
        Tree.SetCurrentNode(Tree);
        _mayForget = false;
    }

    public void ClearBufferQueues()
    {
        PrimaryBuffer.ClearQueue();
        SecondaryBuffer.ClearQueue();
    }

    /// <summary>Sets the time-out for the next code of a combo. False if none has begun.</summary>
    public bool WaitForNext(float seconds)
    {
        if (Tree.CurrentNode == Tree)
            return false;

        _mayForget = true;
        _windowBegan = Clock.Real.Now;
        _windowSeconds = seconds;
        return true;
    }

    /// <summary>In real seconds; 0 or less: until it is released.</summary>
    public void BlockInputs(float seconds)
    {
        ShouldBlockInput = true;
        _blockBegan = Clock.Real.Now;
        _blockSeconds = seconds;
    }

    public void ClearAndBlockAllInputs(float seconds)
    {
        BlockInputs(seconds);
        ClearInputBuffer();
        PrimaryBuffer.ClearQueue();
        ForgetBlows();
    }

    public void UnBlockInput()
    {
        ShouldBlockInput = false;
        ClearInputBuffer();
        ClearBufferQueues();
        ShouldRecordTap = false;
        (_blockBegan, _blockSeconds) = (0, 0);
    }

    public void InitMembers()
    {
        _mayPush = false;
        _pushBegan = 0;
        _pushSeconds = 0;
        _mayForget = true;
        _windowBegan = 0;
        _windowSeconds = 0;
        ShouldLockBuffer = false;
    }

    protected override void OnCreate() => m_basicGestureSample = One<BasicGesturesSample>(HandlerName);

    protected override void OnStart()
    {
        InitMembers();
        if (Garage.Instance.Team is [var first, ..])
            Tree = InputTreeLoader.Load(first.m_strRobotName);
    }

    protected override void OnStep()
    {
        if (ShouldBlockInput && _blockSeconds > 0 && Clock.Real.Since(_blockBegan) >= _blockSeconds)
            UnBlockInput();
        if (_mayPush && Clock.Real.Since(_pushBegan) >= _pushSeconds)
            PushInput();
        if (_mayForget && _windowSeconds > 0 && Clock.Real.Since(_windowBegan) >= _windowSeconds)
            ClearInputBuffer();
    }

    /// <summary>The node to which the code leads; null if there is none.</summary>
    CustomTreeStructure? Walk(SwipeDirection code)
    {
        if (!Tree.AddInputToBuffer(code))
            return null;

        CustomTreeStructure reached = Tree.CurrentNode;
        _mayForget = true;
        _windowBegan = Clock.Real.Now;
        _windowSeconds = reached.m_upperTimeRange;
        if (reached.BloclInputTime > 0)
            BlockInputs(reached.BloclInputTime);
        return reached;
    }
}
