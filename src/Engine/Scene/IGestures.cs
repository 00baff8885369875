using System.Numerics;

namespace Clankdown.Engine;

/// <summary>
/// For components that want gestures. They are called while they are active and have started, the older ones first.
/// Each learns the node of the topmost <see cref="HitBox"/> where the finger came down.
/// </summary>
public interface IGestures
{
    /// <summary>The finger comes down: the start of any other gesture.</summary>
    void OnTouch(Node? selection) { }

    /// <summary>The finger has come and gone on one spot.</summary>
    void OnTap(Node? selection) { }

    void OnDrag(Drag drag) { }

    /// <summary>A quick long drag, reported when it ends.</summary>
    void OnSwipe(Drag swipe) { }
}

/// <summary>A finger that has moved too far for a tap.</summary>
/// <param name="Move">How far it moved in this step; for a swipe, the whole distance.</param>
/// <param name="Selection">The node of the topmost <see cref="HitBox"/> where it began.</param>
public readonly record struct Drag(DragPhase Phase, Vector2 Move, Node? Selection);

public enum DragPhase { Started = 1, Updated = 2, Ended = 3 }
