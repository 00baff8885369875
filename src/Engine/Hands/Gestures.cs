using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Gesture recognition: whether a touch is a tap, a drag or a swipe.</summary>
sealed class Gestures(App app, PointerCapture capture)
{
    const float TapRoom = 20;               // dead zone: a touch that moves further is a drag
    const float SwipeRoom = 60;
    const float SwipeSeconds = 0.5f;

    bool _isDrag;
    Vector2 _start;
    double _began;
    Node? _selection;

    public void Step(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
            Begin(touch);
        else
            Follow(touch);
    }

    void Begin(Touch touch)
    {
        _isDrag = false;
        _start = touch.Position;
        _began = app.Real.Now;
        _selection = capture.Take(touch.Position);
        Tell(listener => listener.OnTouch(_selection));
    }

    void Follow(Touch touch)
    {
        Vector2 way = touch.Position - _start;
        bool isClick = touch.Phase == TouchPhase.Ended && capture.HoldsButton;      // clicked between two polls; the pointer has moved on since
        if (!_isDrag && way.Length() > TapRoom && !isClick)
        {
            _isDrag = true;
            Drag(DragPhase.Started, default);
        }
        if (_isDrag)
        {
            capture.Pull(_start, touch.Position, touch.Delta);
            if (touch.Delta != default)
                Drag(DragPhase.Updated, touch.Delta);
        }
        if (touch.Phase == TouchPhase.Ended)
            End(touch, way);
    }

    void End(Touch touch, Vector2 way)
    {
        capture.Release(tap: !_isDrag);
        if (!_isDrag)
        {
            Tell(listener => listener.OnTap(_selection));
            return;
        }
        Drag(DragPhase.Ended, touch.Delta);
        if (way.Length() >= SwipeRoom && app.Real.Since(_began) <= SwipeSeconds)
        {
            Drag swipe = new(DragPhase.Ended, way, _selection);
            Tell(listener => listener.OnSwipe(swipe));
        }
    }

    void Drag(DragPhase phase, Vector2 move)
    {
        Drag drag = new(phase, move, _selection);
        Tell(listener => listener.OnDrag(drag));
    }

    void Tell(Action<IGestures> gesture)
    {
        IReadOnlyList<Component> listeners = app.Schedule.Listeners;
        for (int i = 0, count = listeners.Count; i < count; i++)
            if (listeners[i] is { Active: true, IsReady: true })
                listeners[i].Tell(listener => gesture((IGestures)listener));
    }
}
