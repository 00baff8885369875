using Clankdown.Art;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Compatibility.Files;

/// <summary>
/// Clip events in the formats of earlier versions: a file for what all robots do alike, and one for each robot.
/// They are for other people's scripts; the game itself reads clip_events.csv.
/// </summary>
static class ClipEventFiles
{
    public static IEnumerable<MadeFile> Make()
    {
        ClipEventTable table = new(Table.Rows("clip_events"));
        yield return new("AnimEvents/CommonAnimEvents.txt",
            [MadeFile.Note("clip_events"), $"{None}", .. Lines(GetUpBack, FallChestReaction, state => $"{state}", (state, clip) => table.Of("", "", state, clip))]);
        foreach (Row robot in Table.Rows("roster"))
        {
            string id = robot["id"];
            IEnumerable<string> lines = Lines(Stance, SP3Reaction, state => $"{id}_{state}", (state, clip) => table.Of(id, robot["style"], state, clip));
            yield return new($"AnimEvents/UniqueAnimEvents_{id}.txt", [MadeFile.Note("clip_events"), .. lines.Where(line => line.Contains(','))]);
        }
    }

    /// <summary>A line for each state: its name, then handler, parameter and frame of each event.</summary>
    static IEnumerable<string> Lines(eCharacterState first, eCharacterState last, Func<eCharacterState, string> nameOf, Func<eCharacterState, Clip, IEnumerable<ClipEvent>> eventsOf)
    {
        for (eCharacterState state = first; state <= last; state++)
        {
            string name = nameOf(state);
            Clip clip = RobotClip.Read(ContentFolder.Shipped, $"robot@{name.ToLowerInvariant()}");
            var events = eventsOf(state, clip).OrderBy(found => found.Time);
            yield return string.Join(',', [name, .. events.Select(found => $"{found.Name},{found.Text},{MathF.Round(found.Time * Movement.FramesPerSecond)}")]);
        }
    }
}
