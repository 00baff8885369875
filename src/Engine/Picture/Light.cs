using System.Numerics;

namespace Clankdown.Engine;

public sealed class Light : Component { public Vector4 Color { get; set; } }
