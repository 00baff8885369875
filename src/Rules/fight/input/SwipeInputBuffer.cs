using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// Input buffering: what the player wants the robot to do next, a special, a guard or blows. The robot takes it from here as soon as it is free
/// (<see cref="AnimationController.PrecessSwipeInputBuffer"/>). A press that continues a combo waits for that as long as it takes, any other only for a moment.
/// Times are real ones, except for a special: they ignore pause and slow motion.
/// </summary>
public sealed class SwipeInputBuffer(TagTeamController fight)
{
    const float MeantSeconds = 0.3f;        // so long a press waits to begin a combo
    const float SpecialSeconds = 2;         // so long a special waits for a robot that is neither hit nor on the floor, nor in a quick-time event

    eCharacterState _beforeLast;        // Last, before the last press

    /// <summary>When the combo is given up, and closed input opens again.</summary>
    TimeOut _forget, _reopen;

    bool _hasStruckInGuard;     // a blow was pressed while the guard was held
    float _specialWaits;        // seconds

    /// <summary>The last blow that the player has pressed of the current combo; None between two combos.</summary>
    public eCharacterState Last { get; set; }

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

    public bool HoldsGuard
    {
        get;
        set
        {
            if (!field)
                _hasStruckInGuard = false;
            field = value;
        }
    }

    /// <summary>Whether the guard comes next: a blow that is pressed while it is held comes before it.</summary>
    public bool WantsGuard
    {
        get
        {
            bool isBlowFirst = _hasStruckInGuard && Waiting.Count > 0;
            return IsOpen && HoldsGuard && !isBlowFirst && Allows(PlayerMoves.Guard);
        }
    }

    AnimationController Robot => fight.Players.Fighter;

    bool IsOpen => !IsClosed && !fight.QuickTime.IsRunning;

    /// <summary>The player taps or swipes.</summary>
    public void AddInputToBuffer(SwipeDirection code)
    {
        CountPress();
        if (fight.IsPaused)
            return;

        if (fight.QuickTime.IsRunning)
        {
            fight.QuickTime.ReceiveInputs(code);
            return;
        }
        bool isLight = code == SwipeDirection.Tap;
        if (!Allows(isLight ? PlayerMoves.LightBlow : PlayerMoves.HeavyBlow))
            return;

        _hasStruckInGuard = true;
        Add(isLight, Clock.Real.Now);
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
        if (!Last.IsLight())
            return;

        if (Waiting.Count > 0)
            Waiting.RemoveAt(Waiting.Count - 1);
        else if (Robot.state == Last && !Robot.Blow.TryTakeBack())
            return;

        Last = _beforeLast;
    }

    /// <summary>
    /// The blow that a robot which is free now should strike. It waits until it is taken. A running combo goes on;
    /// of other presses that came before the robot was free, only the last one counts.
    /// </summary>
    public eCharacterState? NextBlow()
    {
        if (Waiting.Count > 0 && !Waiting[0].IsInCombo && IsOld(Waiting[0]))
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

    public eCharacterState TakeBlow()
    {
        eCharacterState blow = Waiting[0].Blow;
        Waiting.RemoveAt(0);
        return blow;
    }

    /// <summary>Drops the blows that wait, and the combo that was begun.</summary>
    public void Drop()
    {
        Waiting.Clear();
        ForgetCombo();
    }

    /// <summary>So long after the press for a blow the next one still continues the combo, in seconds.</summary>
    public static float SecondsAfter(eCharacterState blow) => blow switch
    {
        LP1 => 0.55f,
        LP2 => 0.85f,
        LP3 => 0.7f,
        HP1 => 0.9f,
        HP2 => 1.2f,
        _ => 1,
    };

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
        bool isHindered = Robot.state.IsHitReaction() || Robot.state.IsDown() || fight.QuickTime.IsActive;
        _specialWaits = isHindered ? 0 : _specialWaits + Clock.Game.Step;
        if (_specialWaits >= SpecialSeconds)
            Special = null;
    }

    /// <summary>A combo has three blows of one kind. The other kind begins a new combo.</summary>
    void Add(bool isLight, double at)
    {
        bool isInCombo = Last is LP1 or LP2 or HP1 or HP2;
        _beforeLast = Last;
        if (isInCombo && Last.IsLight() == isLight)
            Last++;
        else
            Last = isLight ? LP1 : HP1;
        Waiting.Add(new(Last, at, isInCombo));
        _forget = new(SecondsAfter(Last));
    }

    void ForgetCombo()
    {
        Last = None;
        _forget = default;
    }

    /// <summary>Drops all presses but the last one, which begins a combo unless it is old.</summary>
    void BeginAnew()
    {
        Press? last = Waiting.Count > 0 && !IsOld(Waiting[^1]) ? Waiting[^1] : null;
        Drop();
        if (last is { } press)
            Add(press.Blow.IsLight(), press.At);
    }

    static bool IsOld(Press press) => Clock.Real.Since(press.At) > MeantSeconds;

    /// <summary>Whether a combo begins with it: the first one, or another behind that.</summary>
    static bool BeginsCombo(Press press) => press.Blow is LP1 or HP1;

    /// <param name="Blow">To which it has led.</param>
    /// <param name="At">In real time.</param>
    /// <param name="IsInCombo">Whether it came in the middle of a combo, which it continues or replaces. Then it waits as long as it takes.</param>
    public readonly record struct Press(eCharacterState Blow, double At, bool IsInCombo);

    /// <summary>In real seconds.</summary>
    readonly struct TimeOut(float seconds)
    {
        readonly double _began = Clock.Real.Now;
        readonly bool _isSet = true;

        public bool IsDue => _isSet && Clock.Real.Since(_began) >= seconds;
    }
}
