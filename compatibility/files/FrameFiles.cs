using Clankdown.Art;

namespace Clankdown.Compatibility.Files;

/// <summary>
/// Frame data: when a blow lands, how far it reaches and what comes next, in the formats of earlier versions.
///
/// </summary>
static class FrameFiles
{
    public static IEnumerable<MadeFile> Make()
    {
        yield return new("anim_frame/framedata.txt",
            [MadeFile.Note("styles"), .. Of(StyleTable.Common).Select(r => Timing(r, r["state"]))]);
        foreach (Row robot in Table.Rows("roster"))
            yield return new($"anim_frame/unique_framedata_{robot["id"]}.txt",
                [MadeFile.Note("styles"), .. Of(robot["style"]).Select(r => $"{Timing(r, $"{robot["id"]}_{r["state"]}")},{Effect(r)}")]);
    }

    static IEnumerable<Row> Of(string style) => Table.Rows("styles").Where(r => r["style"] == style);

    static string Timing(Row row, string name) =>
        $"{name},{row["next"]},{row["hit_dist"]},{row["hit_frame"]},{row["hit_dist"]},{row["ready_frame"]},{row["lock_frames"]},{row["slide"]},False";

    /// <summary>What a blow does to a rival, to one that guards, and to one with a shield.</summary>
    static string Effect(Row row)
    {
        bool isBlow = row.Enum("state", out eCharacterState state) && state.IsBlow();
        return string.Join(',', row["push_back"], row["reaction"], row["reaction_adv"],
            isBlow ? eCharacterState.UpperBlockReaction : eCharacterState.None, row["block_adv"],
            isBlow ? eCharacterState.CounterBlock : eCharacterState.None, 0, row["block_push_back"]);
    }
}
