using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A finger that came and went on one spot.</summary>
/// <param name="Selection">The node of the topmost <see cref="HitBox"/> where it began.</param>
public readonly record struct Tap(Vector2 Position, Node? Selection);
