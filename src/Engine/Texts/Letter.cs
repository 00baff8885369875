namespace Clankdown.Engine;

sealed record Letter(Stroke[] Strokes, Accent? Accent)
{
    public float Left { get; } = Strokes.Min(s => s.Points.Min(p => p.X));

    public float Right { get; } = Strokes.Max(s => s.Points.Max(p => p.X));

    public float Top { get; } = Strokes.Max(s => s.Points.Max(p => p.Y));
}

/// <param name="Middle">Where the accent stands over its letter.</param>
sealed record Accent(Stroke[] Strokes, float Middle, bool OnCapital, bool Below);

/// <summary>One movement of the pen on the letters' grid: 0 baseline, 7 x-height, 10 capitals, -3 descenders.</summary>
sealed record Stroke(StrokePoint[] Points, bool Closed, bool Narrow, bool Dot);

/// <param name="Radius">0: a sharp corner; below 0: the weight's own radius.</param>
/// <param name="Cut">The line ends exactly here, without half a pen more.</param>
readonly record struct StrokePoint(float X, float Y, float Radius, bool Cut);
