/*
 * Writes three lists of state names and, for each robot of the roster, a list of clip speeds. The
 * three lists are ranges of eCharacterState, so inserting or moving a member of that enum changes
 * them. Name puts a state in lower case for both kinds of file.
 */
using Clankdown.Art;

namespace Clankdown.Compatibility.Files;

/// <summary>The lists of clips that all robots share, and the speeds of clips, in the formats of earlier versions.</summary>
static class ClipFiles
{
    public static IEnumerable<MadeFile> Make()
    {
        yield return new("config/animation/basic.txt", Names(eCharacterState.GetUpBack, eCharacterState.GetOut));
        yield return new("config/animation/reaction.txt", Names(eCharacterState.LP1Reaction, eCharacterState.FallChestReaction));
        yield return new("config/animation/actions.txt", Names(eCharacterState.LP1, eCharacterState.HP3));

        // A lookup returns an empty sequence for an unknown key, so a robot whose style has no
        // rows still gets the common speeds.
        ILookup<string, Row> styles = Table.Rows("styles").ToLookup(row => row["style"]);
        foreach (Row robot in Table.Rows("roster"))
        {
            // The sort is stable and merges nothing: a state in both the common rows and the
            // robot's style gets two lines, the common one first.
            string[] speeds =
            [
                .. from row in styles[StyleTable.Common].Concat(styles[robot["style"]])
                   let state = StateOf(row)
                   orderby state
                   select $"{Name(state)},{(row["speed"] == "" ? 1 : row.Number("speed"))}",
                "#EOF",
            ];
            foreach (string side in (string[])["player", "opponent"])
                yield return new($"AnimationSpeed/{side}/{robot["id"]}.txt", speeds);
        }
    }

    static eCharacterState StateOf(Row row) => row.Enum("state", out eCharacterState state) ? state : default;

    static IEnumerable<string> Names(eCharacterState from, eCharacterState to)
    {
        for (eCharacterState state = from; state <= to; state++)
            yield return Name(state);
    }

    static string Name(eCharacterState state) => state.ToString().ToLowerInvariant();
}
