using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// A hand that holds a bone of the rival, in frames. The place on that bone is given in halves of its size: to the hand's own
/// side, up, forward. So every rival is held at the same spot, whatever its size.
/// </summary>
public sealed record Grip(int Side, float From, float Until, int Bone, Vector3 Place);
