namespace Clankdown.Rules;

/// <summary>What happens at which frame of a clip: clip_events.csv. It does not change while the game runs.</summary>
public sealed class ClipEventTable(IEnumerable<Row> rows)
{
    const string Everybody = "all";

    readonly ILookup<eCharacterState, Row> _rows = rows.ToLookup(row => row.Enum("state", out eCharacterState state) ? state : eCharacterState.None);

    public ClipEventTable() : this(Table.Rows("clip_events")) { }

    public static ClipEventTable Instance => App.State<ClipEventTable>();

    /// <summary>The events of a robot's clip: those for all robots, for its style and for itself.</summary>
    public IEnumerable<ClipEvent> Of(string robot, string style, eCharacterState state, Clip clip)
    {
        foreach (Row row in _rows[state].Where(row => IsFor(robot, style, row)))
            if (FrameOf(row["frame"], clip) is { } frame)
                yield return new(row["event"], frame / FrameData.FramesPerSecond, row["parameter"]);
            else
                row.Wrong("frame", row["frame"], $"is not a frame of {clip.Name}");
    }

    public static bool IsFor(string robot, string style, Row row) => row["who"] is var who && (who == Everybody || who == style || who == robot);

    /// <summary>The frame that a text names: "30", or the marker "hit", or "blow2+4", four frames after the marker "blow2". Null if the clip has no such marker.</summary>
    public static int? FrameOf(string text, Clip clip)
    {
        int sign = text.IndexOfAny(['+', '-']);
        (string start, string later) = sign < 0 ? (text, "0") : (text[..sign], text[sign..]);
        return (int.TryParse(start, out int frame) || clip.Markers.TryGetValue(start, out frame)) && int.TryParse(later, out int frames) ? frame + frames : null;
    }
}
