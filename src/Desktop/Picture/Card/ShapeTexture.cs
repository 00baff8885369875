using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>The texture atlas of particles, computed once: each shape has a cell, in the order of <see cref="QuadKind"/>.</summary>
static class ShapeTexture
{
    const int Cell = 256, Columns = 8, Rows = 4, Width = Cell * Columns, Height = Cell * Rows;

    public static MadeTexture Load() => new(Width, Height, Paint);

    static void Paint(byte[] data)
    {
        Parallel.For(0, Height, Workers.HalfOfProcessor, row =>
        {
            for (int column = 0; column < Width; column++)
            {
                var kind = QuadKind.Star + column / Cell + row / Cell * Columns;
                var p = new Vector2(column % Cell + 0.5f, row % Cell + 0.5f) * (2f / Cell) - Vector2.One;
                float border = Math.Clamp((1 - MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Y))) * 24, 0, 1);     // nothing may touch the next cell
                if (kind is QuadKind.Line or QuadKind.Ribbon)
                    border = 1;
                Vector3 spot = QuadShapes.Paint(kind, p);
                Span<byte> to = data.AsSpan((row * Width + column) * 4, 4);
                (to[0], to[1], to[2], to[3]) = (Pack(spot.X * border), Pack(spot.Y), Pack(spot.Z), 255);
            }
        });
    }

    static byte Pack(float v) => (byte)Math.Clamp(v * 255, 0, 255);
}
