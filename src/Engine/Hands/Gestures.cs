using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Gesture recognition: whether a touch is a tap, a long press, a drag or a swipe.</summary>
sealed class Gestures(Stage stage, PointerCapture capture)
{
    const float TapRoom = 20;               // dead zone: a touch that moves further is a drag
    const float PressRoom = 10;
    const float PressSeconds = 0.1f;        // a touch that has not begun to drag by then is a press
    const float SwipeRoom = 60;
    const float SwipeSeconds = 0.5f;

    enum State { Resting, Roaming, Pressed, Dragging }

    State _state;
    Vector2 _start;
    double _began;
    Node? _selection;

    /// <summary>Returns whether a tap ended in this step.</summary>
    public bool Step(Touch touch)
    {
        if (touch.Phase != TouchPhase.Began)
            return Follow(touch);

        Begin(touch);
        return false;
    }

    float Time => stage.Real.Since(_began);

    void Begin(Touch touch)
    {
        _state = State.Resting;
        _start = touch.Position;
        _began = stage.Real.Now;
        _selection = capture.Take(touch.Position);
        Tell(new Tap(touch.Position, _selection), static (listener, touch) => listener.OnTouch(touch));
    }

    bool Follow(Touch touch)
    {
        Vector2 way = touch.Position - _start;
        float far = way.Length();
        bool isClick = touch.Phase == TouchPhase.Ended && capture.HoldsButton;      // clicked between two polls; the pointer has moved on since
        if (_state != State.Dragging && far > TapRoom && !isClick)
        {
            _state = State.Dragging;
            Drag(DragPhase.Started, default);
        }
        if (_state == State.Dragging)
        {
            capture.Pull(_start, touch.Position, touch.Delta);
            if (touch.Delta != default)
                Drag(DragPhase.Updated, touch.Delta);
        }
        else if (_state == State.Resting && far > PressRoom)
        {
            _state = State.Roaming;
        }
        else if (_state == State.Resting && Time >= PressSeconds)
        {
            _state = State.Pressed;
            Tap press = new(touch.Position, _selection);
            Tell(press, static (listener, press) => listener.OnLongPress(press));
        }
        if (touch.Phase != TouchPhase.Ended)
            return false;

        return End(touch, way);
    }

    /// <summary>Returns whether it was a tap.</summary>
    bool End(Touch touch, Vector2 way)
    {
        bool isTap = _state != State.Dragging;
        capture.Release(isTap);
        if (isTap)
        {
            Tap tap = new(touch.Position, _selection);
            Tell(tap, static (listener, tap) => listener.OnTap(tap));
            return true;
        }
        Drag(DragPhase.Ended, touch.Delta);
        if (way.Length() >= SwipeRoom && Time <= SwipeSeconds)
        {
            Drag swipe = new(DragPhase.Ended, touch.Finger, way, Time, _selection);
            Tell(swipe, static (listener, swipe) => listener.OnSwipe(swipe));
        }
        return false;
    }

    void Drag(DragPhase phase, Vector2 move)
    {
        Drag drag = new(phase, 0, move, Time, _selection);
        Tell(drag, static (listener, drag) => listener.OnDrag(drag));
    }

    void Tell<T>(T made, Action<IGestures, T> gesture)
    {
        IReadOnlyList<Component> listeners = stage.Schedule.Listeners;
        for (int i = 0, count = listeners.Count; i < count; i++)
            if (listeners[i] is { Active: true, IsReady: true })
                stage.Try(listeners[i].Node, (IGestures)listeners[i], made, gesture);
    }
}
