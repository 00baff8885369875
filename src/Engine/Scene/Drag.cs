using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A finger that has left the room of a tap.</summary>
/// <param name="Move">Its way in this step; all of it for a swipe.</param>
/// <param name="Time">Seconds since it came down.</param>
/// <param name="Selection">The node of the topmost <see cref="HitBox"/> where it began.</param>
public readonly record struct Drag(DragPhase Phase, int Finger, Vector2 Move, float Time, Node? Selection);
