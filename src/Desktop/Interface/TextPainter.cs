using System.Numerics;
using System.Runtime.InteropServices;
using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>Draws a text that has been set: glow, outline, shadow, then the letters.</summary>
sealed class TextPainter(Quads quads, Letters letters)
{
    const float ShadowAlpha = 0.55f;
    const float CapitalMiddle = Letters.Baseline - Typeface.Capital / 2;     // of a line, below its top

    /// <summary>Puts the middle of the capitals, or of all lines, at the point.</summary>
    public void Draw(in Matrix3x2 matrix, in FittedText text, TextStyle style, float raster, Vector4 top, Vector4 bottom, float alpha, Vector2 at)
    {
        TextBlock block = text.Block;
        ReadOnlySpan<TextBlock.Sign> signs = CollectionsMarshal.AsSpan(block.Signs)[..text.Signs];
        int size = (int)MathF.Round(text.Size);
        float x = MathF.Round(at.X), y = MathF.Round(at.Y - size * CapitalMiddle - (block.Height - block.LineHeight) / 2);
        if (style.Glow is { } glow)
            All(matrix, signs, size, Letters.Kind.Glow, Math.Max(2, size / 5), x, y, Tint.Light(glow, alpha));
        if (style.Outline is { } outline)
            All(matrix, signs, size, Letters.Kind.Outline, (int)MathF.Ceiling(outline.Width * raster), x, y, Tint.Of(outline.Color, alpha));
        if (style.Shadow)
            All(matrix, signs, size, Letters.Kind.Fill, 0, x, y + MathF.Max(1, MathF.Round(size / 18f)), Tint.Of(Tint.Black, alpha * ShadowAlpha));
        Fill(matrix, signs, size, x, y, top, bottom, alpha);
    }

    void All(in Matrix3x2 matrix, ReadOnlySpan<TextBlock.Sign> signs, int size, Letters.Kind kind, int extra, float x, float y, Vector4 color)
    {
        Typesetter setter = Typesetter.Current;
        Writing writing = Typesetter.Writing;
        foreach (TextBlock.Sign sign in signs)
            if (kind == Letters.Kind.Fill || TextTag.IconOf(sign.Char) == null)
                quads.AddWhole(matrix, letters.Get(sign.Char, sign.Weight, size, kind, extra, setter, writing), x + sign.X, y + sign.Y, color, color);
    }

    void Fill(in Matrix3x2 matrix, ReadOnlySpan<TextBlock.Sign> signs, int size, float x, float y, Vector4 top, Vector4 bottom, float alpha)
    {
        Typesetter setter = Typesetter.Current;
        Writing writing = Typesetter.Writing;
        Vector4 upper = Tint.Of(top, alpha), lower = Tint.Of(bottom, alpha), plain = Tint.Of(Vector4.One, alpha);
        foreach (TextBlock.Sign sign in signs)
        {
            Patch patch = letters.Get(sign.Char, sign.Weight, size, Letters.Kind.Fill, 0, setter, writing);
            Vector4? single = TextTag.IconOf(sign.Char) != null ? plain : sign.Color is { } own ? Tint.Of(own, alpha) : top == bottom ? upper : null;
            if (single is { } color)
                quads.AddWhole(matrix, patch, x + sign.X, y + sign.Y, color, color);
            else
                Blend(matrix, patch, x + sign.X, y + sign.Y, size, upper, lower);
        }
    }

    /// <summary>Changes colour from the capitals' top to the baseline only.</summary>
    void Blend(in Matrix3x2 matrix, Patch patch, float x, float y, int size, Vector4 top, Vector4 bottom)
    {
        float head = patch.Bleed + size * (Letters.Baseline - Typeface.Capital), foot = patch.Bleed + size * Letters.Baseline;
        (x, y) = (x - patch.Bleed, y - patch.Bleed);
        quads.Add(matrix, patch, new(x, y, patch.Width, head), new(0, 0, patch.Width, head), top, top);
        quads.Add(matrix, patch, new(x, y + head, patch.Width, foot - head), new(0, head, patch.Width, foot - head), top, bottom);
        quads.Add(matrix, patch, new(x, y + foot, patch.Width, patch.Height - foot), new(0, foot, patch.Width, patch.Height - foot), bottom, bottom);
    }
}
