using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A text style: its font weight, its colours from top to bottom, and what lies behind it.</summary>
public sealed record TextStyle(string Name, FontWeight Weight, float Size, Vector4 Top, Vector4 Bottom)
{
    /// <summary>Whether the text is set in capitals.</summary>
    public bool Capitals { get; init; }

    /// <summary>Letter spacing: additional space after each letter, as a part of the font size.</summary>
    public float Tracking { get; init; }

    public bool Shadow { get; init; } = true;

    /// <summary>The widest comes first, as each is drawn over the last.</summary>
    public (Vector4 Color, float Width)[] Outlines { get; init; } = [];

    public Vector4? Glow { get; init; }

    public bool Equals(TextStyle? other) => ReferenceEquals(this, other);       // styles are few and shared

    public override int GetHashCode() => Name.GetHashCode();
}
