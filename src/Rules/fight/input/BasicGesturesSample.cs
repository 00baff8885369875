using System.Numerics;

namespace Clankdown.Rules;

/// <summary>Tells the <see cref="SwipeInputBuffer"/> what the player does with mouse or keys: a tap, a direction, and whether the guard is held.</summary>
public sealed class BasicGesturesSample(TagTeamController fight) : Component, IGestures
{
    const float ClearMove = 10;         // in one step
    const float LongWay = 30;           // in several steps: a slow drag counts, too

    static readonly (Key Key, SwipeDirection Code)[] Arrows =
        [(Key.Right, SwipeDirection.Right), (Key.Left, SwipeDirection.Left), (Key.Up, SwipeDirection.Up), (Key.Down, SwipeDirection.Down)];

    /// <summary>How far the drag has gone since it last had a clear direction.</summary>
    Vector2 _way;

    /// <summary>The last direction of the current drag.</summary>
    public SwipeDirection Dragged { get; private set; }

    bool IsEvent => fight.QuickTime.IsRunning;

    /// <summary>A quick-time event asks for fast presses: each key of the fight counts.</summary>
    bool AsksForPresses => IsEvent && fight.QuickTime.CurrentCode == SwipeDirection.Tap;

    /// <summary>A quick-time event asks for a swipe.</summary>
    bool AsksForSwipe => IsEvent && !AsksForPresses;

    internal void Step()
    {
        Input input = App.Current.Input;
        if (AsksForPresses)
            CountKeys(input);
        else
            TakeKeys(input);
        bool isGuardHeld = input.IsRightDown || input.Held(FightKeys.Guard);
        if (AsksForPresses && isGuardHeld && !fight.Input.HoldsGuard)
            Send(SwipeDirection.Tap);
        fight.Input.HoldsGuard = isGuardHeld;
    }

    /// <summary>A click strikes at once, as a key does. If it becomes a drag, the blow is taken back.</summary>
    public void OnTouch(Node? selection)
    {
        if (selection == null && !AsksForSwipe)
            Send(SwipeDirection.Tap);
    }

    public void OnTap(Node? selection)
    {
        if (selection != null)
            fight.Input.CountPress();
        else if (AsksForSwipe)
            Send(SwipeDirection.Tap);       // no swipe has come of it
    }

    public void OnDrag(Drag drag)
    {
        if (drag.Selection != null || fight.IsPaused)
            return;

        if (drag.Phase == DragPhase.Updated)
            Follow(drag.Move);
        else
            (Dragged, _way) = (SwipeDirection.None, default);
    }

    void CountKeys(Input input)
    {
        foreach (Key key in FightKeys.Presses)
            if (input.Pressed(key))
                Send(SwipeDirection.Tap);
    }

    void TakeKeys(Input input)
    {
        if (input.Pressed(FightKeys.Light))
            Send(SwipeDirection.Tap);
        if (input.Pressed(FightKeys.Heavy))
            Send(IsEvent ? SwipeDirection.Tap : SwipeDirection.Right);      // this key cannot follow an arrow
        foreach ((Key key, SwipeDirection code) in Arrows)
            if (input.Pressed(key))
                Swipe(code);
        foreach (Key key in FightKeys.Buttons)
            if (input.Pressed(key))
                fight.Input.CountPress();
    }

    void Follow(Vector2 move)
    {
        _way += IsEvent ? move : move with { Y = 0 };
        SwipeDirection direction = DirectionOf(move, ClearMove);
        if (direction == SwipeDirection.None)
            direction = DirectionOf(_way, LongWay);
        if (direction == SwipeDirection.None)
            return;

        _way = default;
        bool isFirst = Dragged == SwipeDirection.None;
        bool isBack = (Dragged | direction) is SwipeDirection.Horizontal or SwipeDirection.Vertical;
        if (!isFirst && !isBack)
            return;

        Dragged = direction;
        if (isFirst && AsksForPresses)
            return;         // the click has counted

        fight.Input.TakeBackTap();
        Swipe(direction);
    }

    /// <summary>The direction of a drag. Up and down count only during a quick-time event.</summary>
    SwipeDirection DirectionOf(Vector2 move, float least)
    {
        if (IsEvent && Math.Abs(move.X) <= Math.Abs(move.Y))
            return move.Y > least ? SwipeDirection.Up : move.Y < -least ? SwipeDirection.Down : SwipeDirection.None;

        return move.X > least ? SwipeDirection.Right : move.X < -least ? SwipeDirection.Left : SwipeDirection.None;
    }

    void Swipe(SwipeDirection direction)
    {
        fight.QuickTime.ReceiveLate();
        Send(AsksForPresses ? SwipeDirection.Tap : direction);
    }

    void Send(SwipeDirection code) => fight.Input.AddInputToBuffer(code);
}
