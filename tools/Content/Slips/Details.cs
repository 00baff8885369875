using System.Text.RegularExpressions;

namespace Clankdown.Tools;

/// <summary>Lines of which there are many, and of which one more or less is a matter of taste: a rivet, a splinter, a note, the bend of a neck. Every other lost line has to be reported.</summary>
static partial class Details
{
    /// <summary>By folder, the words that such lines begin with.</summary>
    static readonly Dictionary<string, string> Words = new()
    {
        ["arenas"] = "air ball beam blob box cable clouds crowd cyl exposure fin figure gear glow haze key lamp lamps lathe mirrored plate put rays rims scene shade shape sign sky stars sun things weather",
        ["clips"] = "Head L Neck Pelvis R Spine Spine1 Spine2 coat effect foot hand prop root shake",
        ["drawings"] = "add blur box cut fill glow ink line plate rim tone",
        ["effects"] = "arc arrow ball bolt bubble burst coin crack disc flame glint halo heart hexagon light line nut petal puff rays ribbon shake shard sheet slash soft spark splash star swirl triangle wave",
        ["robots"] = "ball box cable capsule cyl fin gear lathe loose piston plate",
        ["sounds"] = "guest modal noise tone use vary",
    };

    /// <summary>Lists in which a country, a currency or a robot may stand or not.</summary>
    static readonly string[] Lists = ["services/countries.csv", "services/currencies.csv", "services/visitors.csv"];

    /// <summary>The interface looks the same without it.</summary>
    const string UsualCamera = "<Camera FlatHeight=\"720\" Depth=\"10\"/>";

    public static bool Has(string file, string line) => Lists.Contains(file)
        || file.StartsWith("songs/", StringComparison.Ordinal) && (line.Contains('|') || line.Trim().Split(' ')[0] is "chords" or "dynamics" or "loose" or "seed")
        || file.StartsWith("interface.", StringComparison.Ordinal)          // what some text needs is reported
        || file.StartsWith("scenes/", StringComparison.Ordinal) && line.Contains(UsualCamera)
        || file.StartsWith("screens/", StringComparison.Ordinal) && !Meaning().IsMatch(line)
        || Words.TryGetValue(file.Split('/')[0], out string? words) && words.Split(' ').Contains(line.Trim().Split(' ')[0]);

    /// <summary>What a layout shows without it is only a picture, or moves.</summary>
    [GeneratedRegex(@"\s(?:name|text|part|screen|path)=|<(?!Tween)[A-Z]")]
    private static partial Regex Meaning();
}
