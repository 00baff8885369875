namespace Clankdown.Engine;

/// <summary>For components that want gestures. They are called while they are active and have started, the older ones first.</summary>
public interface IGestures
{
    /// <summary>The finger comes down: the start of any other gesture.</summary>
    void OnTouch(Tap touch) { }

    void OnTap(Tap tap) { }

    void OnLongPress(Tap press) { }

    void OnDrag(Drag drag) { }

    /// <summary>A quick long drag, reported when it ends.</summary>
    void OnSwipe(Drag swipe) { }
}
