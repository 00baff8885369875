/*
 * Draws fitted text as layers of glyph patches. Draw rounds the size and position to whole pixels
 * and bundles them with the visible signs in a Placed, which All and Fill then go through. All
 * paints one layer in a single colour, for the glow, the outlines and the shadow; Fill paints the
 * letters themselves and uses Blend for those with a gradient. The layers cover each other in the
 * order of the calls, so the letters must come last.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Interface;

/// <summary>Draws a text: glow, outline, shadow, then the letters.</summary>
sealed class TextPainter(DrawList quads, GlyphCache letters)
{
    const float ShadowAlpha = 0.55f;
    const float CapitalMiddle = GlyphCache.Baseline - Typeface.Capital / 2;     // from the top of a line, in font sizes

    /// <summary>A text at its place: the upper left corner of its first line.</summary>
    readonly ref struct Placed(Matrix3x2 matrix, ReadOnlySpan<TextBlock.Sign> signs, int size, Vector2 corner)
    {
        public readonly Matrix3x2 Matrix = matrix;
        public readonly ReadOnlySpan<TextBlock.Sign> Signs = signs;
        public readonly int Size = size;
        public readonly Vector2 Corner = corner;

        /// <summary>
        /// A copy that lies further down, as y grows downwards here; the original stays in place
        /// for the letters.
        /// </summary>
        public Placed Lower(float way) => new(Matrix, Signs, Size, Corner + new Vector2(0, way));
    }

    /// <summary>Draws a text with the middle of its capitals, or of all its lines, at a point.</summary>
    public void Draw(in DrawContext frame, in FittedText text, TextStyle style, Vector4 top, Vector4 bottom, Vector2 at)
    {
        TextBlock block = text.Block;
        int size = (int)MathF.Round(text.Size);
        // For a single line, only the capitals' middle is brought to the point. More lines move
        // the corner up by half of the added height: a Height of 60 with a LineHeight of 20 moves
        // it by 20.
        Vector2 corner = new(MathF.Round(at.X), MathF.Round(at.Y - size * CapitalMiddle - (block.Height - block.LineHeight) / 2));
        // The span looks directly into the block's list, so no signs may be added or removed while
        // it is in use. Only the first text.Signs are drawn, which allows a text to appear bit by
        // bit.
        Placed placed = new(frame.Matrix, CollectionsMarshal.AsSpan(block.Signs)[..text.Signs], size, corner);
        if (style.Glow is { } glow)
            All(placed, GlyphCache.Kind.Glow, Math.Max(2, size / 5), Tint.Light(glow, frame.Alpha));
        foreach ((Vector4 color, float width) in style.Outlines)
            All(placed, GlyphCache.Kind.Outline, (int)MathF.Ceiling(width * frame.Raster), Tint.Of(color, frame.Alpha));
        if (style.Shadow)
        {
            // One pixel for each 18 of size, but never less than one: size 36 gives 2.
            float drop = MathF.Max(1, MathF.Round(size / 18f));
            All(placed.Lower(drop), GlyphCache.Kind.Fill, 0, Tint.Of(Tint.Black, frame.Alpha * ShadowAlpha));
        }
        Fill(placed, top, bottom, frame.Alpha);
    }

    void All(in Placed text, GlyphCache.Kind kind, int extra, Vector4 color)
    {
        Typesetter setter = Typesetter.Current;
        Writing writing = Typesetter.Writing;
        foreach (TextBlock.Sign sign in text.Signs)
        {
            // Icons have neither glow nor outline. They do have a shadow, because that is drawn
            // with the Fill kind.
            if (kind != GlyphCache.Kind.Fill && TextTag.IconOf(sign.Char) != null)
                continue;
            Patch patch = letters.Get(sign.Char, sign.Weight, text.Size, kind, extra, setter, writing);
            quads.AddWhole(text.Matrix, patch, text.Corner.X + sign.X, text.Corner.Y + sign.Y, color, color);
        }
    }

    void Fill(in Placed text, Vector4 top, Vector4 bottom, float alpha)
    {
        Typesetter setter = Typesetter.Current;
        Writing writing = Typesetter.Writing;
        Vector4 upper = Tint.Of(top, alpha), lower = Tint.Of(bottom, alpha), plain = Tint.Of(Vector4.One, alpha);
        foreach (TextBlock.Sign sign in text.Signs)
        {
            Patch patch = letters.Get(sign.Char, sign.Weight, text.Size, GlyphCache.Kind.Fill, 0, setter, writing);
            // Stays null only for letters that need the gradient. An icon is tinted white to keep
            // its own colours, and a sign's own colour goes before the text's.
            Vector4? single = null;
            if (TextTag.IconOf(sign.Char) != null)
                single = plain;
            else if (sign.Color is { } own)
                single = Tint.Of(own, alpha);
            else if (top == bottom)
                single = upper;
            Vector2 at = text.Corner + new Vector2(sign.X, sign.Y);
            if (single is { } color)
                quads.AddWhole(text.Matrix, patch, at.X, at.Y, color, color);
            else
                Blend(text, patch, at - new Vector2(patch.Bleed), upper, lower);
        }
    }

    /// <summary>Draws a letter with a gradient from the top of the capitals to the baseline.</summary>
    void Blend(in Placed text, Patch patch, Vector2 corner, Vector4 top, Vector4 bottom)
    {
        // Both heights are measured from the patch's upper edge, bleed included, and Fill has
        // moved the corner by the bleed to match.
        float head = patch.Bleed + text.Size * (GlyphCache.Baseline - Typeface.Capital), foot = patch.Bleed + text.Size * GlyphCache.Baseline;
        Matrix3x2 matrix = text.Matrix;
        // Above the capitals and below the baseline the colour stays constant, so accents and
        // descenders don't stretch the gradient and it lines up across all letters of a line.
        Part(0, head, top, top);
        Part(head, foot, top, bottom);
        Part(foot, patch.Height, bottom, bottom);

        void Part(float from, float to, Vector4 upper, Vector4 lower)
        {
            // Place and source have the same size, so the three parts join without scaling the
            // letter.
            Rectangle place = new(corner.X, corner.Y + from, patch.Width, to - from);
            quads.Add(matrix, patch, place, new(0, from, patch.Width, to - from), upper, lower);
        }
    }
}
