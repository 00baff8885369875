using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What the player's hands did since the last step.</summary>
public readonly record struct Hands(Vector2 Pointer = default, bool Left = false, bool Right = false, IReadOnlyList<Key>? Keys = null, float Wheel = 0, string? Typed = null);
