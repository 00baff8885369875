/*
 * Draws the part of a sprite that its fill share calls for, by cutting or stretching pieces of
 * cached patches into quads. Bar goes along the length, cell by cell, and hands each cell to
 * Piece, then lays dark marks over the joints. Rising uncovers a skin from the bottom up, and
 * Sweep uncovers a patch around its middle. Positions count from the sprite's middle, which is why
 * a bar can be mirrored by negating x.
 */
using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <content>Progress bars, straight and circular.</content>
sealed partial class SpritePainter
{
    const float GapWidth = 3, GapAlpha = 0.9f, OpenCell = 0.67f;
    /// <summary>
    /// Shares of the bar's length: a piece gets a bright tip only if it is longer than the first
    /// and ends before the second.
    /// </summary>
    const float TipFrom = 0.04f, TipTo = 0.995f, TipAlpha = 0.85f;
    const float HeadLight = 0.22f;
    const int LongEnough = 1000;        // pixels: bars of all lengths are cut from a skin of this width
    const string Lean = "$lean", Mark = "mark";

    static readonly Vector4 FootShade = new(0.94f, 0.80f, 0.80f, 1);

    void Bar(in DrawContext frame, Sprite sprite, string name)
    {
        DrawContext at = sprite.Filling == Filling.Right ? frame with { Matrix = Matrix3x2.CreateScale(-1, 1) * frame.Matrix } : frame;
        float lean = skins.Get(name).Names.TryGetValue(Lean, out string? text) ? Numeral.Read(text) : 0;
        for (int i = 0; i < sprite.Cells; i++)
        {
            // With a fill of 0.5 and 5 cells, 2.5 cells are lit: two in full, the third from 0.4
            // to 0.5 and dimmer, and the rest are empty, which Piece skips.
            float cell = Math.Clamp(sprite.Fill * sprite.Cells - i, 0, 1), from = i / (float)sprite.Cells;
            Piece(at, sprite, name, lean, from, (i + cell) / sprite.Cells, sprite.Cells > 1 && cell < 1 ? OpenCell : 1);
        }
        string mark = name.Replace("fill", Mark);
        for (int i = 1; i < sprite.Cells; i++)
        {
            float slope = sprite.Size.Y * lean, x = -sprite.Size.X / 2 + slope / 2 + (sprite.Size.X - slope) * i / sprite.Cells;
            Skin(at, mark, new(GapWidth + slope, sprite.Size.Y), new(x, 0), Tint.Of(Tint.Black, at.Alpha * GapAlpha));
        }
    }

    /// <summary>A piece of the bar between two shares of its length. Both ends lean like those of the bar.</summary>
    void Piece(in DrawContext frame, Sprite sprite, string name, float lean, float from, float to, float alpha)
    {
        if (to <= from)
            return;

        (int width, int height) = frame.Pixels(sprite.Size);
        // The slope is the sideways shift of a leaning end, and only the remaining run is shared
        // out. Each piece is one slope wider than its share, so neighbours overlap by that much
        // and their slanted ends meet.
        float slope = height * lean, run = width - slope;
        float left = MathF.Round(-width / 2f + run * from), wide = MathF.Round(run * (to - from) + slope);
        Vector4 color = Tint.Of(sprite.Color, frame.Alpha * alpha),
            top = Vector4.Lerp(color, Tint.Of(Vector4.One, color.W), HeadLight), bottom = color * FootShade;
        Matrix3x2 corner = Matrix3x2.CreateTranslation(left, MathF.Round(-height / 2f)) * frame.Matrix;
        // The fixed width keeps the cache key the same while the bar grows, so no new patch is
        // painted for each length.
        SkinCache.Drawn skin = cache.Skin(name, LongEnough, height, frame.Raster);
        if (wide > skin.EdgeX * 2)
            Stretch(corner, skin, wide, height, top, bottom);
        else
            quads.Add(corner, skin.Patch, new(0, 0, wide, height), new(0, 0, skin.Patch.Width, height), top, bottom);
        if (lean == 0 || to >= TipTo || to - from <= TipFrom || alpha < 1)
            return;

        // Converted from pixels to units. The tip is 2 units wide plus the slope, and its middle
        // lies 1 unit before the middle of the slanted end, so it stays within the piece.
        Vector2 tip = new Vector2(2 * frame.Raster + slope, height) / frame.Raster, end = new((left + wide - slope / 2) / frame.Raster - 1, 0);
        Skin(frame, name.Replace("fill", Mark), tip, end, Tint.Of(Vector4.One, frame.Alpha * TipAlpha));
    }

    void Rising(in DrawContext frame, Sprite sprite, string name)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        int shown = (int)(height * sprite.Fill);
        Patch patch = cache.Skin(name, width, height, frame.Raster).Patch;
        Vector4 tint = Color(sprite, frame.Alpha);
        // With a height of 100 and a fill of 0.3, the lowest 30 pixels are shown, from 20 to 50
        // below the middle, and taken from row 70 of the patch after its bleed.
        Box place = new(MathF.Round(-width / 2f), MathF.Round(-height / 2f) + height - shown, width, shown);
        quads.Add(frame.Matrix, patch, place, new(patch.Bleed, patch.Bleed + height - shown, width, shown), tint, tint);
    }

    /// <summary>Draws a part of a skin or drawing, clockwise from the top, like a clock's dial.</summary>
    void Sweep(in DrawContext frame, Sprite sprite, Patch patch)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        Vector4 tint = Color(sprite, frame.Alpha);
        Vector2 middle = new(patch.Width / 2f, patch.Height / 2f);
        float end = Math.Clamp(sprite.Fill, 0, 1) * MathF.Tau;
        Span<Vector2> corners = stackalloc Vector2[4];
        for (float at = 0; at < end - 1e-4f;)
        {
            // The next diagonal after this angle: 45, 135, 225 or 315 degrees. Half a turn gives
            // pieces up to 45, 135 and 180, each with a straight outer edge. The small addition
            // keeps rounding from returning the same diagonal again, which would never end the
            // loop.
            float corner = (MathF.Floor((at + 1e-4f - MathF.PI / 4) / (MathF.PI / 2)) + 1) * MathF.PI / 2 + MathF.PI / 4;
            float next = MathF.Min(end, corner);
            (corners[0], corners[1], corners[2], corners[3]) = (middle, middle, Edge(next), Edge(at));
            quads.AddPiece(frame.Matrix, patch, MathF.Round(-width / 2f), MathF.Round(-height / 2f), corners, tint);
            at = next;
        }

        Vector2 Edge(float angle)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            // The distance to whichever side is met first. The lower limit avoids a division by
            // zero straight up or sideways.
            float reach = MathF.Min(middle.X / MathF.Max(MathF.Abs(sin), 1e-5f), middle.Y / MathF.Max(MathF.Abs(cos), 1e-5f));
            return middle + new Vector2(sin, -cos) * reach;
        }
    }
}
