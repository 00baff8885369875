using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A finger on the screen in this step.</summary>
/// <param name="Delta">How far it moved since the last step.</param>
/// <param name="Seconds">Real time since the last step.</param>
/// <param name="Taps">1, and one more for each tap shortly before: 2 is a double tap.</param>
public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Delta, float Seconds, int Taps, TouchPhase Phase);
