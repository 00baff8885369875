namespace Clankdown.Art;

/// <summary>The materials of robots.</summary>
static class RobotMaterials
{
    static readonly string[] Patterns = ["plain", "hazard", "louvre"];

    // material NAME paint|steel|rubber|glow rrggbb [rough r] [wear w] [coat c] [glow g] [pattern p]
    public static Surface Read(Line line)
    {
        Surface usual = line.Word(1) switch
        {
            "paint" => new(0, 0, 0, 0.38f, 0, 0.6f, Coat: 0.6f),
            "steel" => new(0, 0, 0, 0.34f, 1, 0.35f),
            "rubber" => new(0, 0, 0, 0.8f, 0, 0),
            "glow" => new(0, 0, 0, 0.4f, 0, 0, Glow: 3),
            var kind => throw line.Error($"no material kind '{kind}'"),
        };
        var (r, g, b) = line.Rgb(2);
        return usual with
        {
            R = r,
            G = g,
            B = b,
            Rough = line.Number("rough", usual.Rough),
            Wear = line.Number("wear", usual.Wear),
            Coat = line.Number("coat", usual.Coat),
            Glow = line.Number("glow", usual.Glow),
            Pattern = Pattern(line),
        };
    }

    static int Pattern(Line line)
    {
        if (!line.Has("pattern"))
            return 0;

        string name = line.Word(0, "pattern");
        return Array.IndexOf(Patterns, name) is var p and >= 0 ? p : throw line.Error($"no pattern '{name}'; there are {string.Join(", ", Patterns)}");
    }
}
