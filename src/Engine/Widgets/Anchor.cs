using System.Numerics;

namespace Clankdown.Engine;

public sealed class Anchor : Component { public Vector2 Side { get; set; } public Vector2 Offset { get; set; } }
