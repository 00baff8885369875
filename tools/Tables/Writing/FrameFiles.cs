using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>When a blow lands, how far it reaches and what comes next, for all fight states. Robots of one style share their figures.</summary>
static class FrameFiles
{
    static readonly string[] CommonColumns = ["next", "hit_range", "hit_frame", "hit_dist", "ready_frame", "lock_frames", "slide", "capsule"];

    static readonly string[] Columns =
    [
        .. CommonColumns, "push_back", "reaction", "reaction_adv", "block_reaction", "block_adv", "counter_reaction", "counter_adv", "block_push_back",
    ];

    /// <summary>What the files hold besides, and no fight asks for.</summary>
    static readonly Dictionary<string, string> Idle = new() { ["capsule"] = "False", ["counter_adv"] = "0" };

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        yield return new("data/anim_frame/framedata.txt",
            [MadeFile.Note("styles"), .. Of(tables, StyleTable.Common).Select(r => Line(r, r["state"], CommonColumns))]);
        foreach (Row robot in tables["roster"])
            yield return new($"data/anim_frame/unique_framedata_{robot["id"]}.txt",
                [MadeFile.Note("styles"), .. Of(tables, robot["style"]).Select(r => Line(r, $"{robot["id"]}_{r["state"]}", Columns))])
            { Source = MadeFile.Tables("styles", "roster") };
    }

    static IEnumerable<Row> Of(DesignTables tables, string style) => tables["styles"].Where(r => r["style"] == style);

    static string Line(Row row, string name, string[] columns) => string.Join(',', [name, .. columns.Select(c => Idle.GetValueOrDefault(c) ?? row[c])]);
}
