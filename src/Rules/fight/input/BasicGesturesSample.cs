using System.Numerics;

namespace Clankdown.Rules;

/// <summary>Turns touches, mouse and keys into the fight's input codes.</summary>
public sealed class BasicGesturesSample : Component, IGestures
{
    const float ClearMove = 10;         // in one step
    const float LongWay = 30;           // in several steps: a slow drag counts, too
    const float TapSeconds = 0.05f;
    const float GuardAgain = 0.3f;      // a guard that is still held goes up again this long after a blow

    public edragDirection m_localDrag = edragDirection.none;

    public int dragFingerIndex = -1;

    /// <summary>Whether the last code was the end of the guard.</summary>
    bool _hasLetGo;

    /// <summary>Whether the guard that is held now has already counted as a press.</summary>
    bool _hasPressedGuard;

    /// <summary>The last blow that was started while the guard is held.</summary>
    double _struckAt = double.NegativeInfinity;

    /// <summary>How far the drag has gone since it last had a clear direction.</summary>
    Vector2 _way;

    internal TagTeamController Fight = null!;

    /// <summary>Whether the current press has already counted as a tap, so that its end must not.</summary>
    public bool IsLongTap { get; private set; }

    /// <summary>Whether the guard is held.</summary>
    public bool IsDualLongTap { get; private set; }

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Robot => Fight.Players.InRing.m_acRobot;

    bool HasJustStruck => Clock.Real.Since(_struckAt) < GuardAgain;

    bool IsEvent => Fight.Input.State == InputState.Event;

    /// <summary>A quick-time event asks for fast presses: each key of the fight counts, not only that of the light blow.</summary>
    bool AsksForPresses => IsEvent && Fight.QuickTime.CurrentCode == SwipeDirection.Tap;

    /// <summary>The robot still guards although the button is up: another robot was in the ring when it was released.</summary>
    bool IsGuardForgotten => Fight.Input.IsEmpty && Robot.state == eCharacterState.UpperBlock;

    /// <summary>Runs after the robots: a guard released in the very step of a hit still counts.</summary>
    protected override int Order => 10;

    protected override void OnStep()
    {
        Input input = App.Current.Input;
        TakeKeys(input);
        bool isGuardHeld = Fingers(input) >= 2 || input.Held(FightKeys.Guard);
        if (AsksForPresses && isGuardHeld && !_hasPressedGuard)
            Send(SwipeDirection.Tap);
        _hasPressedGuard = AsksForPresses && isGuardHeld;
        if (IsEvent)
            return;

        if (!isGuardHeld)
        {
            _struckAt = double.NegativeInfinity;
            if (IsDualLongTap || IsGuardForgotten)
                LetGo();
        }
        else if (!HasJustStruck)
        {
            IsDualLongTap = true;
            Send(SwipeDirection.LongTap);
        }
    }

    /// <summary>A click strikes at once, as a key does. If it becomes a drag, the blow is taken back.</summary>
    public void OnTouch(Tap touch)
    {
        IsLongTap = false;
        if (touch.Selection == null && (!IsEvent || Fight.QuickTime.CurrentCode == SwipeDirection.Tap))
            TakeAsTap();
    }

    public void OnTap(Tap tap)
    {
        if (tap.Selection != null)
            Fight.Input.CountPress();
        bool isEndOfPress = IsLongTap;
        IsLongTap = false;
        if (tap.Selection == null && !isEndOfPress)
            Send(SwipeDirection.Tap);
    }

    public void OnLongPress(Tap press)
    {
        if (press.Selection == null)
            TakeAsTap();
    }

    public void OnDrag(Drag drag)
    {
        if (drag.Selection != null)
            return;

        Fight.QuickTime.ReceiveLate();
        if (drag.Phase == DragPhase.Started)
        {
            ForgetDrag();
            dragFingerIndex = drag.Finger;
        }
        else if (drag.Finger == dragFingerIndex && drag.Phase == DragPhase.Updated)
        {
            Follow(drag.Move);
        }
        else if (drag.Finger == dragFingerIndex)
        {
            ForgetDrag();
            if (!IsEvent && drag.Time <= TapSeconds && drag.Move == Vector2.Zero)
                TakeAsTap();
            IsLongTap = false;
        }
    }

    // OnDrag has already handled it
    public void OnSwipe(Drag swipe) { }

    static int Fingers(Input input)
    {
        int down = 0;
        for (int i = 0; i < input.Touches.Count; i++)
            down += input.Touches[i].Phase != TouchPhase.Ended ? 1 : 0;
        return down;
    }

    void TakeKeys(Input input)
    {
        if (input.Pressed(FightKeys.Light))
            Send(SwipeDirection.Tap);
        if (input.Pressed(FightKeys.Heavy))         // has no direction, so a quick-time event takes it as a tap
            Send(IsEvent ? SwipeDirection.Tap : SwipeDirection.Right);
        if (input.Pressed(Key.Right))
            Send(SwipeDirection.Right);
        if (input.Pressed(Key.Left))
            Send(SwipeDirection.Left);
        if (input.Pressed(Key.Up))
            Send(SwipeDirection.Up);
        if (input.Pressed(Key.Down))
            Send(SwipeDirection.Down);
        if (input.Pressed(Key.Right) || input.Pressed(Key.Left) || input.Pressed(Key.Up) || input.Pressed(Key.Down))
            Fight.QuickTime.ReceiveLate();
        for (int i = 0; i < FightKeys.Specials.Count; i++)
            if (AsksForPresses && input.Pressed(FightKeys.Specials[i]) && Robot.state == eCharacterState.SP1 + 2 * i)
                Send(SwipeDirection.Tap);
        for (int i = 0; i < FightKeys.Buttons.Count; i++)
            if (input.Pressed(FightKeys.Buttons[i]))
                Fight.Input.CountPress();
    }

    void TakeAsTap()
    {
        if (IsLongTap)
            return;

        IsLongTap = true;
        Send(SwipeDirection.Tap);
    }

    void LetGo()
    {
        IsDualLongTap = false;
        Fight.Input.PrimaryBuffer.Clear();
        Send(SwipeDirection.LongTapRelease);
    }

    /// <summary>A blow ends the guard, although it is still held or has only just been released: fingers roll from one key to the other.</summary>
    void LeaveGuard()
    {
        if (IsDualLongTap || HasJustStruck)
            _struckAt = Clock.Real.Now;
        if (IsDualLongTap || _hasLetGo)
        {
            IsDualLongTap = false;
            Fight.Input.PrimaryBuffer.Clear();
            Fight.Input.ReturnToRoot();
        }
    }

    void ForgetDrag()
    {
        dragFingerIndex = -1;
        m_localDrag = edragDirection.none;
        _way = Vector2.Zero;
    }

    void Follow(Vector2 move)
    {
        _way += IsEvent ? move : move with { Y = 0 };
        edragDirection direction = DirectionOf(move, ClearMove);
        if (direction == edragDirection.none)
            direction = DirectionOf(_way, LongWay);
        if (direction == edragDirection.none)
            return;

        _way = Vector2.Zero;
        bool isFirst = m_localDrag == edragDirection.none;
        if (!isFirst && direction != Opposite(m_localDrag))
            return;

        bool hasCounted = IsLongTap && AsksForPresses;
        if (IsLongTap)
            Fight.Input.TakeBackTap();
        IsLongTap = false;
        m_localDrag = direction;
        if (!hasCounted)
            Send((SwipeDirection)(1 << (int)direction));
    }

    /// <summary>The direction of a drag. Up and down count only during a quick-time event.</summary>
    edragDirection DirectionOf(Vector2 move, float least)
    {
        bool isAcross = !IsEvent || Math.Abs(move.X) > Math.Abs(move.Y);
        float way = isAcross ? move.X : move.Y;
        if (Math.Abs(way) <= least)
            return edragDirection.none;

        if (isAcross)
            return way > 0 ? edragDirection.rightDirection : edragDirection.leftDirection;

        return way > 0 ? edragDirection.upDirection : edragDirection.downDirection;
    }

    static edragDirection Opposite(edragDirection direction) => (edragDirection)((int)direction ^ 1);

    internal void Send(SwipeDirection code)
    {
        if (AsksForPresses && code is SwipeDirection.Left or SwipeDirection.Right or SwipeDirection.Up or SwipeDirection.Down)
            code = SwipeDirection.Tap;
        bool isBlow = code is SwipeDirection.Tap or SwipeDirection.Left or SwipeDirection.Right;
        if (isBlow && !IsEvent)
            LeaveGuard();

        _hasLetGo = code == SwipeDirection.LongTapRelease;
        Fight.Input.AddInputToBuffer(code);
    }
}
