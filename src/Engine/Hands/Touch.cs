using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A finger on the screen, in this step.</summary>
/// <param name="Delta">Its way since the last step.</param>
/// <param name="Seconds">The real time since the last step.</param>
/// <param name="Taps">1, and one more for each tap shortly before.</param>
public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Delta, float Seconds, int Taps, TouchPhase Phase);
