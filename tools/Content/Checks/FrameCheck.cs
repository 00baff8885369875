using Clankdown.Art;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Tools;

/// <summary>
/// Checks that the frame data of all styles is fair: combos work but are never endless, and every state leads back to the stance.
/// </summary>
static class FrameCheck
{
    const int Blend = 2;              // frames by which an input may be late
    const float NobodyDashes = 0.2f;  // metres more than the usual distance, up to which robots do not step closer
    const float Rounding = 0.001f;

    static readonly eCharacterState[][] Combos = [[LP1, LP2, LP3], [HP1, HP2, HP3]];

    public static void Find()
    {
        ILookup<string, Move> styles = Table.Rows("styles").Select(r => new Move(r)).ToLookup(m => m.Style);
        Dictionary<eCharacterState, Move> common = ByState(styles[StyleTable.Common], GetUpBack, FallChestReaction);
        float farthest = FarthestStart();
        foreach (IGrouping<string, Move> style in styles)
        {
            foreach (Move move in style)
            {
                if (!IsGoodFollowUp(move))
                    move.Wrong("next", $"must not follow {move.State}");
                if (move.Ready < move.Hit)
                    move.Wrong("ready_frame", $"is before its hit_frame ({move.Hit}): the next blow would replace {move.State} before it lands");
                if (IsWhole(move.State) && move.Ready < move.Length)
                    move.Wrong("ready_frame", $"lets the robot out of {move.State} before its end ({move.Length})");
            }
            if (style.Key == StyleTable.Common)
                continue;

            Dictionary<eCharacterState, Move> moves = ByState(style, Stance, SP3Reaction);
            Dictionary<eCharacterState, Move> all = moves.Concat(common).ToDictionary();
            if (all.Count < (int)SP3Reaction)
                continue;
            foreach (eCharacterState[] chain in Combos)
            {
                CheckLinks(chain, all);
                CheckReach(chain, all, farthest);
            }
            CheckEnds(all);
        }
        foreach (Row robot in Table.Rows("roster"))
            if (!styles.Contains(robot["style"]) || robot["style"] == StyleTable.Common)
                robot.Wrong("style", robot["style"], "has no rows in styles.csv");
    }

    static Dictionary<eCharacterState, Move> ByState(IEnumerable<Move> moves, eCharacterState from, eCharacterState to)
    {
        Dictionary<eCharacterState, Move> found = [];
        foreach (Move move in moves)
            if (move.State < from || move.State > to || !found.TryAdd(move.State, move))
                move.Wrong("state", "does not belong here, or is here twice");
        for (eCharacterState state = from; state <= to; state++)
            if (!found.ContainsKey(state))
                found.Values.First().Wrong("style", $"has no row for {state}");
        return found;
    }

    static bool IsGoodFollowUp(Move move) => move.State switch
    {
        FallDown or FallBackReaction or FallChestReaction or SP1Reaction or SP2Reaction or SP3Reaction => move.Next is GetUpBack or GetUpChest,
        Win or CorpseBack or CorpseChest or GetOutBack or GetOutChest or GetOut or Stance => move.Next == None,
        UpperBlock => move is { Next: None, Lock: 0 },
        UpperBlockReaction => move.Next == UpperBlock,
        _ => move.Next == Stance,
    };

    /// <summary>Whether a clip has to be played to its end.</summary>
    static bool IsWhole(eCharacterState state) =>
        state is FallDown or FallBackReaction or FallChestReaction or Win || state.IsCorpse() || state.IsTagging() || state.IsOfSpecial();

    /// <summary>Checks that each blow of a combo lands before the victim can act again, but not before it can be hit again.</summary>
    static void CheckLinks(eCharacterState[] chain, Dictionary<eCharacterState, Move> moves)
    {
        string combo = $"for the combo {string.Join(' ', chain)}";
        for (int i = 1; i < chain.Length; i++)
        {
            Move blow = moves[chain[i - 1]], next = moves[chain[i]], reaction = moves[blow.Reaction];
            float between = FramesBetween(blow, next);
            float late = between - FreeAgain(blow, reaction), early = reaction.Lock - between;
            if (late > 0)
                blow.Wrong("ready_frame", $"is too late {combo}: the victim is free before {next.State} lands. {Remedy(blow, next, late)}");
            if (early >= 0)
                blow.Wrong("ready_frame", $"is too early {combo}: {next.State} lands before the victim can be hit again. "
                    + $"Write {blow.Ready + 1 + Math.Floor(early * blow.Speed)} or more");
        }
    }

    /// <summary>How the next blow can land this many frames sooner. A blow has to land before the robot is ready for another.</summary>
    static string Remedy(Move blow, Move next, float late)
    {
        double ready = blow.Ready - Math.Ceiling(late * blow.Speed);
        if (ready >= blow.Hit)
            return $"Write {ready} or less";

        double hit = next.Hit - Math.Ceiling((late - Recovery(blow)) * next.Speed);
        return $"No ready_frame helps, as {blow.State} only lands in frame {blow.Hit}: {next.State} has to land in frame {hit} or sooner (hit_frame)";
    }

    /// <summary>
    /// Checks that combos end: the victim can act before another blow lands, both after the third light blow and after a blow followed by a guard.
    /// The last blows, LP4 and HP3, have to throw it down.
    /// </summary>
    static void CheckEnds(Dictionary<eCharacterState, Move> moves)
    {
        Move first = moves[LP1], guard = moves[UpperBlock];
        if (FramesBetween(first, first) + guard.Ready <= FreeAgain(first, moves[first.Reaction]))
            guard.Wrong("ready_frame", "allows an endless combo of a blow and a guard in turns");
        Move last = moves[LP3];
        foreach (eCharacterState again in (eCharacterState[])[LP1, HP1])
            if (FramesBetween(last, moves[again]) - Blend <= FreeAgain(last, moves[last.Reaction]))
                last.Wrong("ready_frame", $"allows an endless combo, as {again} can follow");
        foreach (eCharacterState end in (eCharacterState[])[LP4, HP3])
            if (moves[end].Reaction is not (FallBackReaction or FallChestReaction))
                moves[end].Wrong("reaction", "must be a fall");
    }

    /// <summary>Checks that all blows of a combo reach the victim, which each blow pushes away.</summary>
    static void CheckReach(eCharacterState[] chain, Dictionary<eCharacterState, Move> moves, float apart)
    {
        foreach (eCharacterState state in chain)
        {
            if (moves[state].Distance < apart - Rounding)
                moves[state].Wrong("hit_dist", $"is too short: the victim may be {apart:0.##} away");
            apart += moves[state].Push;
        }
    }

    static float FramesBetween(Move blow, Move next) => Recovery(blow) + Blend + next.Hit / next.Speed;

    static float Recovery(Move blow) => (blow.Ready - blow.Hit) / blow.Speed;

    static int FreeAgain(Move blow, Move reaction) => reaction.Length - blow.Advantage;

    static float FarthestStart()
    {
        float widest = Table.Rows("roster").Max(r => r.Float("capsule_outer", out float radius) ? radius : 0);
        return Balance.Distance + 2 * widest + NobodyDashes;
    }
}
