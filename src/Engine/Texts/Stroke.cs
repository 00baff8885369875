namespace Clankdown.Engine;

/// <summary>One movement of the pen on the letters' grid: 0 baseline, 7 x-height, 10 capitals, -3 descenders.</summary>
sealed record Stroke(StrokePoint[] Points, bool Closed, bool Narrow, bool Dot);

/// <param name="Radius">0: a sharp corner; below 0: the weight's own radius.</param>
/// <param name="Cut">The line ends exactly here, without half a pen more.</param>
readonly record struct StrokePoint(float X, float Y, float Radius, bool Cut);
