using System.Globalization;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Pictures of effects: a row for each, at several moments.</summary>
static class EffectSheet
{
    static readonly Viewpoint Near = new(new(0.05f, 0.95f, 5.2f), new(0.05f, 1.08f, 0), 28);
    static readonly float[] Moments = [0, 0.06f, 0.18f, 0.5f];         // seconds after the start
    static readonly string[] Usual =
    [
        "smallattack_bronze_0:jackhammer", "extremeattack_bronze_0:jackhammer", "heavyattack_silver_2:dreadbot",
        "extremeattack_gold_5:hanzo", "blockeffect3:tyrant", "explode_3:drakon",
        "sp_overkill:siegelord", "double_threat:siegelord", "lethal_strike:siegelord", "thug_ways_anchor_opponent:siegelord",
    ];

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "moments");
        string file = args.Word(0, "the picture's file");
        string[] names = args.Word(1)?.Split(',') ?? Usual;
        float[] moments = args.Numbers("moments") ?? Moments;
        int width = names.Length > 6 ? 300 : names.Length > 4 ? 400 : 480;
        using PictureStage stage = new() { View = Near };
        Sheet sheet = new(moments.Length, moments.Length * names.Length, width, width * 3 / 4);
        foreach (string name in names)
            foreach (float at in moments)
            {
                string[] part = name.Split(':');
                string text = at.ToString("0.00", CultureInfo.InvariantCulture) + (at == moments[0] ? "  " + part[0] : "");
                sheet.Add(stage.CaptureEffect(Cast.Effects.Find(part[0]), at, part.ElementAtOrDefault(1)), text);
            }
        sheet.Save(file);
        return [];
    }
}
