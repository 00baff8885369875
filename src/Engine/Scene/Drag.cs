using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A finger that has moved too far for a tap.</summary>
/// <param name="Move">How far it moved in this step; for a swipe, the whole distance.</param>
/// <param name="Selection">The node of the topmost <see cref="HitBox"/> where it began.</param>
public readonly record struct Drag(DragPhase Phase, Vector2 Move, Node? Selection);

public enum DragPhase { Started = 1, Updated = 2, Ended = 3 }
