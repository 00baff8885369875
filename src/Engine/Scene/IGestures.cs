namespace Clankdown.Engine;

/// <summary>Implemented by components that want gestures; told while they are active and have started, the elder ones first.</summary>
public interface IGestures
{
    void OnTap(Tap tap) { }

    void OnLongPress(Tap press) { }

    void OnDrag(Drag drag) { }

    /// <summary>A quick long drag, told at its end.</summary>
    void OnSwipe(Drag swipe) { }
}
