using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// A hand that holds a bone of the rival between two frames. The place on that bone is relative to half its size: towards the hand's own
/// side, up, forward. So every rival is held at the same spot, whatever its size.
/// </summary>
public sealed record Grip(int Side, float From, float Until, int Bone, Vector3 Place);
