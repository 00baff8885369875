using System.Numerics;

namespace Clankdown.Tools;

/// <summary>A blow that has landed, with its place, direction and strength (0 to 1).</summary>
readonly record struct Hit(Vector3 At, Vector3 Direction, float Power);
