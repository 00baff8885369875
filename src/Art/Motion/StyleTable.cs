using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>The frame data of all styles, by the names of their clips.</summary>
public sealed class StyleTable
{
    /// <summary>The rows that hold for every style.</summary>
    public const string Common = "common";

    const string File = "tables/styles.csv";

    readonly Dictionary<(string Style, string Clip), ClipTiming> _rows = [];

    StyleTable(DataFile table)
    {
        foreach (Row row in table.Rows)
            if (row.Text("style", out string style) & row.Text("state", out string state)
                & row.Text("next", out string next) & row.Text("reaction", out string reaction)
                & row.Float("clip_frames", out float length) & row.Float("hit_frame", out float hit)
                & row.Float("hit_dist", out float distance) & row.Float("ready_frame", out float ready) & row.Float("push_back", out float push)
                & row.Float("block_push_back", out float guardedPush) & row.Float("clip_step", out float step))
                _rows[(style, Word(state))] = new(length, Word(next), hit, distance, ready, push, Word(reaction), guardedPush, step);
    }

    public static StyleTable Of(ContentFolder folder) => folder.Once(() => new StyleTable(folder.Table(File)));

    public IEnumerable<string> Styles => _rows.Keys.Select(key => key.Style).Distinct().Where(style => style != Common);

    /// <summary>Null for an extra clip that the rules do not know.</summary>
    public ClipTiming? this[string style, string clip] => _rows.GetValueOrDefault((style, clip)) ?? _rows.GetValueOrDefault((Common, clip));

    /// <summary>The clips that the frame data of a style asks for.</summary>
    public IEnumerable<string> Needed(string style) => _rows.Keys.Where(key => key.Style == Common || key.Style == style).Select(key => key.Clip);

    static string Word(string state) => state.ToLowerInvariant();
}

/// <summary>The frame data of a clip, for the rules of the fight. Times in frames, distances in metres.</summary>
/// <param name="Next">The clip that follows; "none" stays in its last pose.</param>
/// <param name="Step">How far the clip itself carries the robot forward.</param>
public sealed record ClipTiming(
    float Length, string Next, float HitFrame, float HitDistance, float Ready,
    float PushBack, string Reaction, float GuardedPushBack, float Step);
