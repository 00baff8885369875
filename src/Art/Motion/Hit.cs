using System.Numerics;

namespace Clankdown.Art;

/// <summary>A blow that has landed: where, which way it went, and how hard (up to 1).</summary>
public readonly record struct Hit(Vector3 At, Vector3 Direction, float Power);
