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
            Rough = Share(line, "rough", usual.Rough),
            Wear = Share(line, "wear", usual.Wear),
            Coat = Share(line, "coat", usual.Coat),
            Glow = line.Number("glow", usual.Glow),
            Pattern = Pattern(line),
        };
    }

    static float Share(Line line, string option, float usual)
    {
        float share = line.Number(option, usual);
        return share is >= 0 and <= 1 ? share : throw line.Error($"{option} is not between 0 and 1");
    }

    static int Pattern(Line line)
    {
        if (!line.Has("pattern"))
            return 0;

        string name = line.Word(0, "pattern");
        int pattern = Array.IndexOf(Patterns, name);
        return pattern >= 0 ? pattern : throw line.Error($"no pattern '{name}'; there are {string.Join(", ", Patterns)}");
    }
}
