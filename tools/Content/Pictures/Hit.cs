using System.Numerics;

namespace Clankdown.Tools;

/// <summary>A blow that has landed: where, which way it went, and how hard (up to 1).</summary>
readonly record struct Hit(Vector3 At, Vector3 Direction, float Power);
