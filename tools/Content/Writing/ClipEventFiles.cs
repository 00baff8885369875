using System.Globalization;
using System.Text.RegularExpressions;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>
/// What happens at which frame of a clip: sparks, sounds, quick-time events, weapons, shares of damage.
/// A row counts for all robots, for a style or for one robot; "hit-1" is the frame before the style's blow lands, "{grade}" a column of the roster.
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
                [MadeFile.Note("clip_events"), .. own.GroupBy(State).OrderBy(g => g.Key).Select(g => Line($"{robot["id"]}_{g.Key}", g, hits[g.Key], robot))]);
        }
    }

    /// <summary>A line for each state from the first on: these are found by their position.</summary>
    static IEnumerable<string> CommonLines(IEnumerable<Row> events)
    {
        ILookup<eCharacterState, Row> states = events.ToLookup(State);
        for (eCharacterState state = eCharacterState.None; state <= eCharacterState.FallChestReaction; state++)
            yield return Line(state.ToString(), states[state], hit: 0, robot: null);
    }

    static string Line(string key, IEnumerable<Row> events, int hit, Row? robot) =>
        string.Join(',', [key, .. events.Select(e => (Frame: Frame(e["frame"], hit), Row: e)).OrderBy(e => e.Frame)
            .Select(e => string.Join(',', Named(e.Row["event"], robot), Timed(e.Row["parameter"], hit), e.Frame))]);

    static eCharacterState State(Row row) => row.Enum("state", out eCharacterState state) ? state : eCharacterState.None;

    public static int Frame(string text, int hit) => int.Parse(Timed(text, hit), CultureInfo.InvariantCulture);

    /// <summary>With the frame of the blow in place of "hit".</summary>
    public static string Timed(string text, int hit) =>
        Hit().Replace(text, found => (hit + (found.Groups[1].Success ? int.Parse(found.Groups[1].ValueSpan, CultureInfo.InvariantCulture) : 0)).ToString(CultureInfo.InvariantCulture));

    /// <summary>With the robot's own words in place of "{column}".</summary>
    public static string Named(string text, Row? robot) => robot == null ? text : Column().Replace(text, found => robot[found.Groups[1].Value]);

    [GeneratedRegex("(?<![A-Za-z])hit([+-][0-9]+)?(?![A-Za-z])")]
    private static partial Regex Hit();

    [GeneratedRegex("{([a-z_0-9]+)}")]
    private static partial Regex Column();
}
