/*
 * Lays a text out letter by letter in a flat plane, keeps the pen strokes as straight tubes, and
 * adds them to the mesh last. They wait in a list because centring needs the full width, known
 * only after the last letter.
 */
using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Writing made of tubes, for neon and painted signs, in the game's own typeface.</summary>
static class Sign
{
    const float Size = 100, WordSpace = 34;

    static readonly FontWeight Tube = new(Stem: 0.02f, Contrast: 1, Space: 0.21f, Radius: 1.8f, Chamfer: true);

    /// <summary>sign MATERIAL "TEXT" height thickness at x y z [rot x y z]: the text is centred on its place.</summary>
    public static void Write(MeshBuilder to, Line line, Matrix4x4 here, Typeface typeface)
    {
        string text = line.Word(1);
        float height = line.Number(2), thick = line.Number(3), width = 0;
        List<(Vector2 From, Vector2 To)> tubes = [];
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == ' ')
            {
                width += WordSpace;
                continue;
            }
            if (!typeface.Has(text[i]))
                throw line.Error($"the typeface has no letter '{text[i]}'");

            if (i > 0 && text[i - 1] != ' ')
                width += typeface.Gap(text[i - 1], text[i], Tube) * Size;
            LetterShape letter = typeface.Shape(text[i], Tube, Size);
            // A closed stroke starts at k = 0 and joins its last point to its first: four points
            // give four tubes, in an open stroke three.
            foreach (PenStroke stroke in letter.Strokes)
                for (int k = stroke.Closed ? 0 : 1; k < stroke.Line.Length; k++)
                    tubes.Add((At(stroke.Line[k == 0 ? ^1 : k - 1]), At(stroke.Line[k])));
            width += letter.Width;
        }
        float scale = height / (Size * Typeface.Capital);
        to.Transform = Matrix4x4.CreateTranslation(-width / 2, -Size * Typeface.Capital / 2, 0) * Matrix4x4.CreateScale(scale) * Parts.Place(line) * here;
        to.Detail = Detail.Bare;
        // The transform scales by "scale", so the thickness is divided by it to cancel that.
        foreach ((Vector2 from, Vector2 end) in tubes)
            to.Cable([new(from, 0), new(end, 0)], thick / scale, 0);

        // Reads the width so far, so a letter's strokes must be added before its own width.
        Vector2 At(Vector2 point) => point with { X = point.X + width };
    }
}
