using System.Globalization;
using System.Text.RegularExpressions;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>
/// Clip events: sparks, sounds, quick-time events and shares of damage at a frame of a clip.
/// A row applies to all robots, to a style or to one robot. "hit-1" is the frame before the style's blow lands, "blow2+4" the fourth frame after the
/// second blow of a special, "touch1" the first light touch before its blows, and "{grade}" a column of the roster.
/// The game reads these files, not the table: when the blows of a special land only stands in the recipe of its clip, which the rules never read.
/// </summary>
static partial class ClipEventFiles
{
    public const string Common = StyleTable.Common, Everybody = "all";

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        ILookup<string, Row> events = tables["clip_events"].ToLookup(r => r["who"]);
        yield return new("data/AnimEvents/CommonAnimEvents.txt", [MadeFile.Note("clip_events"), .. CommonLines(events[Common])]);

        ILookup<string, Move> moves = tables["styles"].Select(r => new Move(r)).ToLookup(m => m.Style);
        foreach (Row robot in tables["roster"])
        {
            Dictionary<eCharacterState, int> hits = moves[robot["style"]].ToDictionary(m => m.State, m => m.Hit);
            IEnumerable<Row> own = ((string[])[Everybody, robot["style"], robot["id"]]).SelectMany(who => events[who]);
            yield return new($"data/AnimEvents/UniqueAnimEvents_{robot["id"]}.txt",
                [MadeFile.Note("clip_events"), .. own.GroupBy(State).OrderBy(g => g.Key)
                    .Select(g => Line($"{robot["id"]}_{g.Key}", g, FramesOf(hits[g.Key], new SpecialBlows(robot["id"], g.Key)), robot))])
            { Source = MadeFile.Tables("clip_events", "styles", "roster") };
        }
    }

    /// <summary>One line for each state, in the order of the enum, as the game finds them by their position.</summary>
    static IEnumerable<string> CommonLines(IEnumerable<Row> events)
    {
        ILookup<eCharacterState, Row> states = events.ToLookup(State);
        for (eCharacterState state = eCharacterState.None; state <= eCharacterState.FallChestReaction; state++)
            yield return Line(state.ToString(), states[state], FramesOf(0, default), robot: null);
    }

    static string Line(string key, IEnumerable<Row> events, Func<string, int> blows, Row? robot)
    {
        var inOrder = events.OrderBy(row => Frame(row["frame"], blows));
        return string.Join(',', [key, .. inOrder.Select(Event)]);

        string Event(Row row) => string.Join(',', Named(row["event"], robot), Timed(row["parameter"], blows), Frame(row["frame"], blows));
    }

    static eCharacterState State(Row row) => row.Enum("state", out eCharacterState state) ? state : eCharacterState.None;

    /// <summary>Returns a function from the name of a blow, such as "hit" or "blow2", to its frame.</summary>
    /// <param name="hit">The frame in which the style's blow lands.</param>
    public static Func<string, int> FramesOf(int hit, SpecialBlows special) => blow =>
    {
        if (blow == "hit")
            return hit;

        var frames = blow.StartsWith("touch", StringComparison.Ordinal) ? special.Touches : special.Counting;
        return frames.ElementAtOrDefault(blow[^1] - '1');
    };

    public static int Frame(string text, Func<string, int> blows) => int.Parse(Timed(text, blows), CultureInfo.InvariantCulture);

    /// <summary>Whether a text is a frame: a number, or a distance from a blow.</summary>
    public static bool IsFrame(string text) => int.TryParse(Timed(text, _ => 0), CultureInfo.InvariantCulture, out _);

    /// <summary>Replaces the names of blows with their frames.</summary>
    public static string Timed(string text, Func<string, int> blows) => Blow().Replace(text, found =>
    {
        int later = found.Groups[2].Success ? int.Parse(found.Groups[2].ValueSpan, CultureInfo.InvariantCulture) : 0;
        return (blows(found.Groups[1].Value) + later).ToString(CultureInfo.InvariantCulture);
    });

    /// <summary>Replaces "{column}" with the robot's value in that column of the roster.</summary>
    public static string Named(string text, Row? robot) => robot == null ? text : Column().Replace(text, found => robot[found.Groups[1].Value]);

    [GeneratedRegex("(?<![A-Za-z])(hit|blow[1-3]|touch[1-9])([+-][0-9]+)?(?![A-Za-z0-9])")]
    private static partial Regex Blow();

    [GeneratedRegex("{([a-z_0-9]+)}")]
    private static partial Regex Column();
}
