using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// Input buffering: what the player wants the robot to do next, a special, a guard or blows. The robot takes it from here as soon as it is free
/// (<see cref="AnimationController.PrecessSwipeInputBuffer"/>). A press that continues a combo waits for that as long as it takes, any other only for a moment.
/// Times are real ones, except for a special: they ignore pause and slow motion.
/// </summary>
public sealed class SwipeInputBuffer
{
    const float MeantSeconds = 0.3f;        // so long a press waits to begin a combo
    const float SpecialSeconds = 2;         // so long a special waits for a robot that is neither hit nor on the floor, nor in a quick-time event

    readonly TagTeamController _fight;
    CustomTreeStructure? _beforeLast;       // Last, before the last press

    /// <summary>When the combo is given up, and closed input opens again.</summary>
    TimeOut _forget, _reopen;

    bool _hasStruckInGuard;     // a blow was pressed while the guard was held
    float _specialWaits;        // seconds

    internal SwipeInputBuffer(TagTeamController fight)
    {
        _fight = fight;
        Tree = Last = CustomTreeStructure.Load();
    }

    /// <summary>All combos.</summary>
    public CustomTreeStructure Tree { get; set => field = Last = value; }

    /// <summary>The last blow that the player has pressed of the current combo; the tree's root between two combos.</summary>
    public CustomTreeStructure Last { get; set; }

    /// <summary>The presses that the robot has not followed yet, oldest first.</summary>
    public List<Press> Waiting { get; } = new(capacity: 16);       // so that no press makes garbage

    /// <summary>The special that was asked for and has not begun yet, 0 to 2.</summary>
    public int? Special { get; set; }

    /// <summary>How often the player has asked for something other than the guard, also in vain.</summary>
    public int Presses { get; private set; }

    /// <summary>Whether the robot does nothing that is pressed.</summary>
    public bool IsClosed { get; internal set; }

    /// <summary>All other moves are ignored.</summary>
    public PlayerMoves Allowed { get; set; } = PlayerMoves.All;

    public bool HoldsGuard { get; private set; }

    /// <summary>Whether the guard comes next: a blow that is pressed while it is held comes before it.</summary>
    public bool WantsGuard
    {
        get
        {
            bool isBlowFirst = _hasStruckInGuard && Waiting.Count > 0;
            return IsOpen && HoldsGuard && !isBlowFirst && Allows(PlayerMoves.Guard);
        }
    }

    AnimationController Robot => _fight.Players.Fighter;

    bool IsOpen => !IsClosed && !_fight.QuickTime.IsRunning;

    /// <summary>The player presses something, or tells in each step whether the guard is held.</summary>
    public void AddInputToBuffer(SwipeDirection code)
    {
        if (code is SwipeDirection.LongTap or SwipeDirection.LongTapRelease)
        {
            if (!HoldsGuard)
                _hasStruckInGuard = false;
            HoldsGuard = code == SwipeDirection.LongTap;
            return;
        }
        CountPress();
        if (_fight.IsPaused)
            return;

        if (_fight.QuickTime.IsRunning)
        {
            _fight.QuickTime.ReceiveInputs(code);
            return;
        }
        if (!Allows(code == SwipeDirection.Tap ? PlayerMoves.LightBlow : PlayerMoves.HeavyBlow))
            return;

        _hasStruckInGuard = true;
        Add(code == SwipeDirection.Tap ? code : SwipeDirection.Horizontal, Clock.Real.Now);      // also for the arrow keys up and down
    }

    public void CountPress() => Presses++;

    public bool Allows(PlayerMoves move) => (Allowed & move) != 0;

    /// <param name="special">0 to 2.</param>
    public bool AllowsSpecial(int special) => Allows((PlayerMoves)((int)PlayerMoves.FirstSpecial << special));

    /// <summary>Asks for a special, 0 to 2, in place of the blows that wait.</summary>
    public void Ask(int special)
    {
        Drop();
        (Special, _specialWaits) = (special, 0);
    }

    /// <summary>The last click has become a drag: its light blow is taken back. If that has already landed, it stays, and the drag's blow follows it.</summary>
    public void TakeBackTap()
    {
        if (Last.SwipeDirection != SwipeDirection.Tap)
            return;

        if (Waiting.Count > 0)
            Waiting.RemoveAt(Waiting.Count - 1);
        else if (Robot.state == Last.ActionType && !Robot.Blow.TryTakeBack())
            return;

        Last = _beforeLast ?? Tree;
    }

    /// <summary>
    /// The blow that a robot which is free now should strike. It waits until it is taken. A running combo goes on;
    /// of other presses that came before the robot was free, only the last one counts.
    /// </summary>
    public CustomTreeStructure? NextBlow()
    {
        if (Waiting.Count > 0 && Waiting[0].Blow.m_parent == Tree && IsOld(Waiting[0]))
            BeginAnew();
        if (!IsOpen || Waiting.Count == 0)
            return null;

        if (BeginsCombo(Waiting[0]))
            Waiting.RemoveRange(0, Waiting.FindLastIndex(BeginsCombo));
        if (Waiting[0].At == Clock.Real.Now)
            return null;        // a press counts from the next step on: it may still become a drag

        Waiting[0] = Waiting[0] with { At = Clock.Real.Now };       // it stays fresh while only the rival is not ready
        return Waiting[0].Blow;
    }

    public CustomTreeStructure TakeBlow()
    {
        CustomTreeStructure blow = Waiting[0].Blow;
        Waiting.RemoveAt(0);
        return blow;
    }

    /// <summary>Drops the blows that wait, and the combo that was begun.</summary>
    public void Drop()
    {
        Waiting.Clear();
        ForgetCombo();
    }

    /// <summary>Lets the current combo wait this long for its next press.</summary>
    public void WaitForNext(float seconds) => _forget = new(seconds);

    /// <summary>Drops the blows, too, and lets the robot do nothing for these real seconds; 0 or less: until <see cref="Open"/>.</summary>
    public void Close(float seconds = 0)
    {
        Drop();
        IsClosed = true;
        _reopen = seconds > 0 ? new(seconds) : default;
    }

    /// <summary>Ends <see cref="Close"/>.</summary>
    public void Open() => IsClosed = false;

    internal void Step()
    {
        if (_reopen.IsDue)
            Open();
        if (_forget.IsDue)
            ForgetCombo();
        if (Robot.state.IsReaction() && !Robot.bIsReadyToAct)
            BeginAnew();        // a hit ends the combo
        bool isHindered = Robot.state.IsHitReaction() || Robot.state.IsDown() || _fight.QuickTime.IsActive;
        _specialWaits = isHindered ? 0 : _specialWaits + Clock.Game.Step;
        if (_specialWaits >= SpecialSeconds)
            Special = null;
    }

    void Add(SwipeDirection code, double at)
    {
        _beforeLast = Last;
        if ((Last.Next(code) ?? Tree.Next(code)) is not { } blow)
        {
            ForgetCombo();
            return;
        }
        Waiting.Add(new(blow, at));
        Last = Tree.Next(blow.ActionType) ?? blow;      // a combo that begins behind another one goes on as usual
        _forget = new(blow.m_upperTimeRange);
    }

    void ForgetCombo()
    {
        Last = Tree;
        _forget = default;
    }

    /// <summary>Drops all presses but the last one, which begins a combo unless it is old.</summary>
    void BeginAnew()
    {
        Press? last = Waiting.Count > 0 && !IsOld(Waiting[^1]) ? Waiting[^1] : null;
        Drop();
        if (last is { } press)
            Add(press.Blow.SwipeDirection, press.At);
    }

    static bool IsOld(Press press) => Clock.Real.Since(press.At) > MeantSeconds;

    /// <summary>Whether a combo begins with it: the first one, or another behind that.</summary>
    static bool BeginsCombo(Press press) => press.Blow.ActionType is LP1 or HP1;

    /// <param name="Blow">To which it has led.</param>
    /// <param name="At">In real time.</param>
    public readonly record struct Press(CustomTreeStructure Blow, double At);

    /// <summary>In real seconds.</summary>
    readonly struct TimeOut(float seconds)
    {
        readonly double _began = Clock.Real.Now;
        readonly bool _isSet = true;

        public bool IsDue => _isSet && Clock.Real.Since(_began) >= seconds;
    }
}
