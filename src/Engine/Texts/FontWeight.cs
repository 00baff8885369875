namespace Clankdown.Engine;

/// <summary>A font weight: how the pen draws the letters' strokes. Lengths are parts of the font size, the radius counts grid units.</summary>
public sealed record FontWeight(float Stem, float Contrast, float Space, float Radius, bool Chamfer = false, float Slant = 0)
{
    public static readonly FontWeight Regular = new(0.092f, 0.90f, 0.158f, 2.2f);
    public static readonly FontWeight Medium = new(0.112f, 0.88f, 0.146f, 2.2f);
    public static readonly FontWeight Bold = new(0.150f, 0.80f, 0.125f, 2.3f);
    public static readonly FontWeight Display = new(0.160f, 0.80f, 0.115f, 2.2f, Chamfer: true, Slant: 0.16f);

    public static FontWeight Named(string name) => name switch
    {
        "regular" => Regular,
        "medium" => Medium,
        "bold" => Bold,
        "display" => Display,
        _ => throw new FormatException($"\"{name}\" is none of regular, medium, bold, display"),
    };
}
