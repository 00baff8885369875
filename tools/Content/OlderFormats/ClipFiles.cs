using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>The lists of clips that all robots share, and the speeds of clips, in the formats of earlier versions. They are for other people's scripts; the game itself reads styles.csv.</summary>
static class ClipFiles
{
    public static IEnumerable<MadeFile> Make()
    {
        yield return new("config/animation/basic.txt", Names(eCharacterState.GetUpBack, eCharacterState.GetOut));
        yield return new("config/animation/reaction.txt", Names(eCharacterState.LP1Reaction, eCharacterState.FallChestReaction));
        yield return new("config/animation/actions.txt", Names(eCharacterState.LP1, eCharacterState.HP3));

        ILookup<string, Move> styles = Table.Rows("styles").Select(row => new Move(row)).ToLookup(move => move.Style);
        foreach (Row robot in Table.Rows("roster"))
        {
            var moves = styles[StyleTable.Common].Concat(styles[robot["style"]]).OrderBy(move => move.State);
            string[] speeds = [.. moves.Select(move => FormattableString.Invariant($"{Name(move.State)},{move.Speed}")), "#EOF"];
            foreach (string side in (string[])["player", "opponent"])
                yield return new($"AnimationSpeed/{side}/{robot["id"]}.txt", speeds);
        }
    }

    static IEnumerable<string> Names(eCharacterState from, eCharacterState to)
    {
        for (eCharacterState state = from; state <= to; state++)
            yield return Name(state);
    }

    static string Name(eCharacterState state) => state.ToString().ToLowerInvariant();
}
