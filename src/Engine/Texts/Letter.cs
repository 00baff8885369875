namespace Clankdown.Engine;

sealed record Letter(Stroke[] Strokes, Accent? Accent)
{
    public float Left { get; } = Strokes.Min(s => s.Points.Min(p => p.X));

    public float Right { get; } = Strokes.Max(s => s.Points.Max(p => p.X));

    public float Top { get; } = Strokes.Max(s => s.Points.Max(p => p.Y));
}

/// <param name="Middle">Where the accent stands over its letter.</param>
sealed record Accent(Stroke[] Strokes, float Middle, bool OnCapital, bool Below);
