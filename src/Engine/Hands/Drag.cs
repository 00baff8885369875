using System.Numerics;

namespace Clankdown.Engine;

public readonly record struct Drag(DragPhase Phase, int Finger, Vector2 Move, float Time, Node? Selection);
