/*
 * Draws one sprite through the shared draw list, in whole pixels around the node's middle. Draw is
 * the way in for a scene's sprites: it looks up the name, sends names without a skin to the
 * drawing methods, and for the rest picks the button's state and then the method for the sprite's
 * filling. Skin and the longer Drawing overload take a name and a point instead of a Sprite. All
 * paths fetch a patch from the cache by its pixel size and add quads to the list, with colours
 * that already have premultiplied alpha. Later quads are meant to cover earlier ones, so shadows
 * come first and marks last.
 */
using System.Numerics;
using Clankdown.Engine;
using Raylib_cs;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>Draws sprites: skins are stretched to their box (nine-slice), drawings keep their proportions.</summary>
sealed class SpritePainter(DrawList quads, SkinBook skins, SkinCache cache, DrawingBook drawings)
{
    const float ShadowDrop = 1.6f, ShadowAlpha = 0.5f, HoverLight = 0.18f;
    const string Dead = "dead";
    const float GapWidth = 3, GapAlpha = 0.9f, OpenCell = 0.67f;
    const float TipFrom = 0.04f, TipTo = 0.995f, TipAlpha = 0.85f;
    const float HeadLight = 0.22f;
    const int LongEnough = 1000;        // pixels: bars of all lengths are cut from a skin of this width
    const string Lean = "$lean", Mark = "mark";

    static readonly Vector4 FootShade = new(0.94f, 0.80f, 0.80f, 1);

    public void Draw(in DrawContext frame, Sprite sprite, Button? button, bool isHot)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        // A box that rounds to nothing is dropped here, before a patch of that size is asked for.
        if (width < 1 || height < 1)
            return;

        if (SpriteTable.Current.Find(sprite.Name) is not { } name)
            return;

        if (skins[name] == null)
        {
            Drawing(frame, sprite, name);
            return;
        }
        // Only a skin with a pressed version can change its look. Without one, a disabled or held
        // button is drawn like any other sprite.
        string? down = button == null ? null : skins.Down(name);
        bool raised = down != null;
        if (raised && !button!.Enabled)
            name = Dead;
        else if (raised && button!.IsHeld)
            name = down!;
        switch (sprite.Filling)
        {
            case Filling.Left or Filling.Right:
                Bar(frame, sprite, name);
                break;
            case Filling.Up:
                Rising(frame, sprite, name);
                break;
            case Filling.Round:
                Sweep(frame, sprite, cache.Skin(name, width, height, frame.Raster).Patch);
                break;
            default:
                Skin(frame, name, sprite.Size, default, Color(sprite, frame.Alpha));
                // The hover effect is a second, additive copy of the same skin at 18% strength, so
                // it must follow the normal one. Disabled and held buttons don't get it.
                if (raised && isHot && button!.Enabled && !button.IsHeld)
                    Skin(frame, name, sprite.Size, default, Tint.Light(sprite.Color, frame.Alpha * HoverLight));
                break;
        }
    }

    /// <summary>Draws a skin around a point; size and point are in the node's units.</summary>
    public void Skin(in DrawContext frame, string name, Vector2 size, Vector2 middle, Vector4 color)
    {
        (int width, int height) = frame.Pixels(size);
        if (width < 1 || height < 1)
            return;

        // Node units have y pointing up and pixels have it pointing down, hence the minus before
        // middle.Y. Rounding the corner keeps the skin's edges on whole raster pixels even when a
        // size is odd.
        float left = MathF.Round(middle.X * frame.Raster - width / 2f), top = MathF.Round(-middle.Y * frame.Raster - height / 2f);
        Matrix3x2 corner = Matrix3x2.CreateTranslation(left, top) * frame.Matrix;
        Stretch(corner, cache.Skin(name, width, height, frame.Raster), width, height, color, color);
    }

    /// <summary>Draws a drawing in a box around a point.</summary>
    public void Drawing(in DrawContext frame, string name, Vector2 size, Vector2 middle, Vector4 color, float alpha, bool shadow)
    {
        (int width, int height) = frame.Pixels(size);
        Patch patch = cache.Drawing(name, width, height);
        float x = MathF.Round(middle.X * frame.Raster - width / 2f), y = MathF.Round(-middle.Y * frame.Raster - height / 2f);
        if (shadow)
        {
            // The shadow is the same patch tinted black. It is added before the drawing, which
            // then covers all but the shifted rim. The shift is at least one pixel: a raster of
            // 0.5 gives 0.8, rounded to 1.
            Vector4 dark = Tint.Of(Tint.Black, alpha * ShadowAlpha);
            quads.AddWhole(frame.Matrix, patch, x, y + MathF.Max(1, MathF.Round(frame.Raster * ShadowDrop)), dark, dark);
        }
        Vector4 tint = Tint.Of(color, alpha);
        quads.AddWhole(frame.Matrix, patch, x, y, tint, tint);
    }

    void Drawing(in DrawContext frame, Sprite sprite, string name)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        // Portraits are tested first, so they ignore the sprite's filling and its shadow.
        if (drawings.IsPortrait(name))
            Portrait(frame, sprite, name);
        else if (sprite.Filling == Filling.None)
            Drawing(frame, name, sprite.Size, default, sprite.Color, frame.Alpha, sprite.Shadow);
        else
            Sweep(frame, sprite, cache.Drawing(name, width, height));
    }

    /// <summary>A portrait as wide as its box and cut off at the bottom, or only the face.</summary>
    void Portrait(in DrawContext frame, Sprite sprite, string name)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        SKSize size = drawings.SizeOf(name);
        // A box of 100 x 100 and a portrait of 200 x 400 give 100 * 200 / (100 * 400) = 0.5: at
        // the box's width, the portrait is 200 high and half of it shows.
        float whole = height * size.Width / (width * size.Height);             // the share of the portrait's height that fills the box
        (float x, float y, float part) = sprite.Face ? drawings.FaceOf(name) : (0.5f, 0, whole);
        // A larger part would scale the portrait to less than the box's width and leave a gap at
        // the side. A smaller one, as for a face, only enlarges it.
        part = MathF.Min(part, whole);
        int fullHeight = (int)MathF.Round(height / part), fullWidth = (int)MathF.Round(height / part * size.Width / size.Height);
        Patch patch = cache.Drawing(name, fullWidth, fullHeight);
        // The cut is centred on the chosen point, then pushed back inside the picture. Without a
        // face, y is 0, so the cut starts at the top edge.
        float left = MathF.Max(0, MathF.Min(x * fullWidth - width / 2f, fullWidth - width));
        float top = MathF.Max(0, MathF.Min(y * fullHeight - height / 2f, fullHeight - height));
        // If the scaled portrait is shorter than the box, only its own height is drawn and the
        // bottom of the box stays empty.
        float shown = MathF.Min(height, fullHeight - top);
        Vector4 tint = Color(sprite, frame.Alpha);
        Rectangle place = new(MathF.Round(-width / 2f), MathF.Round(-height / 2f), width, shown);
        quads.Add(frame.Matrix, patch, place, new(left, top, width, shown), tint, tint);
    }

    static Vector4 Color(Sprite sprite, float alpha) => sprite.IsLight ? Tint.Light(sprite.Color, alpha) : Tint.Of(sprite.Color, alpha);

    /// <summary>One of up to three columns or rows of a stretched skin, in pixels.</summary>
    /// <param name="At">Where it is drawn, and in which size.</param>
    /// <param name="From">Where it begins in the skin, and how much of it is taken.</param>
    readonly record struct Slice(float At, float Size, float From, float Span);

    /// <summary>Stretches a skin over a box, except for its edges.</summary>
    void Stretch(in Matrix3x2 corner, SkinCache.Drawn skin, float width, float height, Vector4 top, Vector4 bottom)
    {
        Patch patch = skin.Patch;
        Span<Slice> columns = stackalloc Slice[3], rows = stackalloc Slice[3];
        int across = Cut(columns, skin.EdgeX, patch.Bleed, width, patch.Width);
        int down = Cut(rows, skin.EdgeY, patch.Bleed, height, patch.Height);
        foreach (Slice row in rows[..down])
            foreach (Slice column in columns[..across])
            {
                Rectangle to = new(column.At, row.At, column.Size, row.Size), from = new(column.From, row.From, column.Span, row.Span);
                // The middle slice is the length minus both edges, so it is zero or negative in a
                // box that is too small for them, and is left out.
                if (column.Size > 0 && row.Size > 0)
                    quads.Add(corner, patch, to, from, top, bottom);
            }
    }

    /// <summary>Returns how many slices there are.</summary>
    static int Cut(Span<Slice> pieces, int edge, int bleed, float length, int whole)
    {
        // Sizes include the bleed, which lies outside the box on both sides. With length 100, edge
        // 10, bleed 2 and whole 104, kept is 12 and the slices are drawn at -2, 10 and 90 with
        // sizes 12, 80 and 12.
        float full = length + bleed * 2, kept = edge + bleed;
        if (edge == 0)
        {
            pieces[0] = new(-bleed, full, 0, whole);
            return 1;
        }
        pieces[0] = new(-bleed, kept, 0, kept);
        // The source of the stretched middle leaves out one pixel next to each edge (13 to 91 in
        // that example), so filtering doesn't smear the edges' pixels into it.
        pieces[1] = new(kept - bleed, full - kept * 2, kept + 1, whole - kept * 2 - 2);
        pieces[2] = new(length + bleed - kept, kept, whole - kept, kept);
        return 3;
    }


    // progress bars, straight and circular

    void Bar(in DrawContext frame, Sprite sprite, string name)
    {
        // A bar that fills from the right is mirrored around its middle. All code below can then
        // work from left to right, and fills, tips and gaps turn together.
        DrawContext at = sprite.Filling == Filling.Right ? frame with { Matrix = Matrix3x2.CreateScale(-1, 1) * frame.Matrix } : frame;
        float lean = skins.Get(name).Names.TryGetValue(Lean, out string? text) ? Numeral.Read(text) : 0;
        for (int i = 0; i < sprite.Cells; i++)
        {
            // The share of this cell that is filled. With Fill 0.5 and three cells, the values are
            // 1, 0.5 and 0: the second piece runs from 1/3 to 1/2 and is paler, and the third has
            // no length, so Piece skips it.
            float cell = Math.Clamp(sprite.Fill * sprite.Cells - i, 0, 1), from = i / (float)sprite.Cells;
            Piece(at, sprite, name, lean, from, (i + cell) / sprite.Cells, sprite.Cells > 1 && cell < 1 ? OpenCell : 1);
        }
        string mark = name.Replace("fill", Mark);
        for (int i = 1; i < sprite.Cells; i++)
        {
            // The gap's middle is the middle of the slanted joint, so the steps divide the length
            // without the slope. The marks are drawn after all the pieces to lie on top of them.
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
        // Each piece is longer than its share by the slope, so neighbours overlap where they lean.
        // A bar of 200 x 20 with lean 0.5 has slope 10 and run 190; its first half starts at -100
        // and is 105 wide.
        float slope = height * lean, run = width - slope;
        float left = MathF.Round(-width / 2f + run * from), wide = MathF.Round(run * (to - from) + slope);
        Vector4 color = Tint.Of(sprite.Color, frame.Alpha * alpha);
        // The colours are premultiplied, so the white that lightens the top needs the same alpha.
        // FootShade leaves alpha unchanged with its last 1.
        Vector4 top = Vector4.Lerp(color, Tint.Of(Vector4.One, color.W), HeadLight), bottom = color * FootShade;
        Matrix3x2 corner = Matrix3x2.CreateTranslation(left, MathF.Round(-height / 2f)) * frame.Matrix;
        SkinCache.Drawn skin = cache.Skin(name, LongEnough, height, frame.Raster);
        // Stretching needs room for both edges. A shorter piece gets the whole skin squeezed into
        // it instead, which keeps both of its ends.
        if (wide > skin.EdgeX * 2)
            Stretch(corner, skin, wide, height, top, bottom);
        else
            quads.Add(corner, skin.Patch, new(0, 0, wide, height), new(0, 0, skin.Patch.Width, height), top, bottom);
        // The bright tip marks where a leaning bar ends. Upright bars, nearly full ones, very
        // short pieces and partly filled cells go without.
        if (lean == 0 || to >= TipTo || to - from <= TipFrom || alpha < 1)
            return;

        // Skin expects node units, so the pixel values are divided by the raster. The tip is 2
        // units wide plus the slope; moving it back by 1 unit puts its outer side on the piece's
        // slanted end.
        Vector2 tip = new Vector2(2 * frame.Raster + slope, height) / frame.Raster, end = new((left + wide - slope / 2) / frame.Raster - 1, 0);
        Skin(frame, name.Replace("fill", Mark), tip, end, Tint.Of(Vector4.One, frame.Alpha * TipAlpha));
    }

    void Rising(in DrawContext frame, Sprite sprite, string name)
    {
        (int width, int height) = frame.Pixels(sprite.Size);
        int shown = (int)(height * sprite.Fill);
        Patch patch = cache.Skin(name, width, height, frame.Raster).Patch;
        Vector4 tint = Color(sprite, frame.Alpha);
        // Place and source lose the same number of rows at the top, so the skin is uncovered from
        // below rather than squeezed. With height 50 and Fill 0.5, the lower 25 rows show.
        Rectangle place = new(MathF.Round(-width / 2f), MathF.Round(-height / 2f) + height - shown, width, shown);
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
        // Each step adds one triangle from the middle to the outline. Fill 0.25 ends at 90 degrees
        // and takes two steps, 0 to 45 and 45 to 90; Fill 0 draws nothing.
        for (float at = 0; at < end - 1e-4f;)
        {
            // The next angle of 45, 135, 225 or 315 degrees, where a square patch has its corners;
            // a straight side across one would cut it off. The small addition makes a step that
            // starts at such an angle go on to the next one, so the loop always advances.
            float corner = (MathF.Floor((at + 1e-4f - MathF.PI / 4) / (MathF.PI / 2)) + 1) * MathF.PI / 2 + MathF.PI / 4;
            float next = MathF.Min(end, corner);
            (corners[0], corners[1], corners[2], corners[3]) = (middle, middle, Edge(next), Edge(at));
            quads.AddPiece(frame.Matrix, patch, MathF.Round(-width / 2f), MathF.Round(-height / 2f), corners, tint);
            at = next;
        }

        Vector2 Edge(float angle)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            // The distance to the nearer of the side and the top or bottom along this direction.
            // The lower limit avoids a division by zero: at angle 0 the first term becomes huge,
            // and the point is the middle of the top.
            float reach = MathF.Min(middle.X / MathF.Max(MathF.Abs(sin), 1e-5f), middle.Y / MathF.Max(MathF.Abs(cos), 1e-5f));
            return middle + new Vector2(sin, -cos) * reach;
        }
    }
}
