using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>
/// A flat cut-out of a spectator, made of convex outlines seen from the front. Some outlines (a raised arm,
/// a lantern) only appear on a share of the crowd.
/// </summary>
public sealed class Figure
{
    const float RimWidth = 0.03f;                       // metres; seen from the ring, a narrower one breaks up into dots

    readonly record struct Outline(Vector2[] Points, float Share, float Shade, string? Surface);
    readonly List<Outline> _outlines = [];
    float _shade = 1;

    // shape x y x y ...   |   some SHARE x y ...   |   shine MATERIAL SHARE x y ...   |   shade BRIGHTNESS (of the next outlines)
    public void Read(Line line)
    {
        if (line.Verb == "shade")
        {
            _shade = line.Number(0);
            return;
        }
        int from = line.Verb switch         // the first coordinate
        {
            "shape" => 0,
            "some" => 1,
            "shine" => 2,
            _ => throw line.Error("a figure is made of 'shape', 'some', 'shine' and 'shade'"),
        };
        float[] n = line.Numbers(from);
        if (n.Length < 6 || n.Length % 2 != 0)
            throw line.Error("an outline needs at least three points x y");

        var points = Enumerable.Range(0, n.Length / 2).Select(i => new Vector2(n[i * 2], n[i * 2 + 1])).ToArray();
        float share = from == 0 ? 1 : line.Number(from - 1);
        string? surface = from == 2 ? line.Word(0) : null;
        _outlines.Add(new Outline(points, share, _shade, surface));
    }

    /// <summary>A dark cut-out in front of a slightly larger bright one, which looks like rim light.</summary>
    public void Stand(MeshBuilder to, Matrix4x4 here, Surface cloth, Surface rim, Func<string, Surface> material, int seed)
    {
        for (int i = 0; i < _outlines.Count; i++)
        {
            Outline o = _outlines[i];
            if (Noise.Hash(seed, i, 21) > o.Share)
                continue;
            if (o.Surface == null)
            {
                to.Surface = rim;
                Cut(to, here, o.Points, RimWidth, 0);
            }
            to.Surface = o.Surface == null ? Shaded(cloth, o.Shade) : material(o.Surface) with { Sway = cloth.Sway };
            Cut(to, here, o.Points, 0, o.Surface == null ? 0.03f : 0.05f);
        }
    }

    static Surface Shaded(Surface m, float by) =>
        m with { R = (byte)MathF.Min(255, m.R * by), G = (byte)MathF.Min(255, m.G * by), B = (byte)MathF.Min(255, m.B * by) };

    /// <summary>Because the light comes from behind and above, the bright outline grows upwards and ends at half height.</summary>
    static void Cut(MeshBuilder to, Matrix4x4 here, Vector2[] outline, float grow, float forward)
    {
        Vector2 middle = outline.Aggregate((a, b) => a + b) / outline.Length;
        Vector3 At(Vector2 p)
        {
            if (grow > 0 && p.Y < middle.Y)
                p.Y = MathF.Max(p.Y, middle.Y - 0.1f);
            else if (grow > 0)
                p += Vector2.Normalize(p - middle) * grow;
            return new Vector3(p, forward);
        }
        to.Transform = here;
        to.Fan([.. outline.Select(At)], Vector3.UnitZ);
        float size = Vector3.TransformNormal(Vector3.UnitX, here).Length();
        var added = CollectionsMarshal.AsSpan(to.Vertices)[^outline.Length..];
        for (int i = 0; i < outline.Length; i++)
            added[i].Uv = new Vector2(At(outline[i]).X, forward) * size;        // solid.vs turns it by them
    }
}
