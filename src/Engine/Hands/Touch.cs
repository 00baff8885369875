using System.Numerics;

namespace Clankdown.Engine;

public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Delta, float Seconds, int Taps, TouchPhase Phase);
