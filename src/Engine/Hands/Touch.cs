using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A finger on the screen in this step.</summary>
/// <param name="Delta">How far it moved since the last step.</param>
public readonly record struct Touch(Vector2 Position, Vector2 Delta, TouchPhase Phase);

public enum TouchPhase { Began, Moved, Still, Ended }
