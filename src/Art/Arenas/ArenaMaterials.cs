using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>The materials of arenas: surfaces with two colours, or light.</summary>
static class ArenaMaterials
{
    /// <summary>The order is the pattern number in surface.glsl; water has a shader of its own.</summary>
    static readonly string[] Kinds = ["plain", "hazard", "louvre", "brick", "tile", "plank", "window", "leaf", "stripe", "stream", "belt", "water"];

    /// <summary>The pattern number of surfaces that shine even while the arena's lamps are off.</summary>
    static readonly int Flame = Kinds.Length;

    public static bool IsWater(Surface m) => m.Pattern == Array.IndexOf(Kinds, "water");

    /// <summary>
    /// material NAME KIND COLOUR [SECOND] [size metres] [lit n]     lit: the share of lit windows; how much sky water reflects; otherwise emission
    /// material NAME glow|flame COLOUR strength        a flame shines even while the arena's lamps are off
    /// Scenery needs no roughness, metal and wear: these three fields hold the second colour, and "Coat" the size.
    /// </summary>
    public static Surface Read(Line line)
    {
        string kind = line.Word(1);
        var (r, g, b) = line.Rgb(2);
        if (kind is "glow" or "flame")
            return new Surface(r, g, b, 0, 0, 0, Glow: line.Number(3), Pattern: kind == "flame" ? Flame : 0);

        int pattern = Array.IndexOf(Kinds, kind);
        if (pattern < 0)
            throw line.Error($"no surface '{kind}'; there are {string.Join(", ", Kinds)}, glow and flame");

        var (r2, g2, b2) = line.Length() > 3 ? line.Rgb(3) : new Rgb((byte)(r / 3), (byte)(g / 3), (byte)(b / 3));
        float lit = kind switch
        {
            "window" => line.Number("lit", 0.4f) * 8,
            "water" => line.Number("lit", 1),
            _ => line.Number("lit", 0),
        };
        float size = MathF.Sqrt(line.Number("size", 1) / 16);
        return new Surface(r, g, b, r2 / 255f, g2 / 255f, b2 / 255f, Coat: size, Glow: lit, Pattern: pattern);
    }
}
