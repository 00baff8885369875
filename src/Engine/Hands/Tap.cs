using System.Numerics;

namespace Clankdown.Engine;

public readonly record struct Tap(Vector2 Position, Node? Selection);
