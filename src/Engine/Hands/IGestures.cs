namespace Clankdown.Engine;

/// <summary>Implemented by components that want gestures; called while they are active.</summary>
public interface IGestures
{
    void OnTap(Tap tap) { }
    void OnLongPress(Tap press) { }
    void OnDrag(Drag drag) { }
    void OnSwipe(Drag swipe) { }
}
