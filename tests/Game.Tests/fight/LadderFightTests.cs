using System.Collections.Concurrent;
using Clankdown.Bot;

namespace Clankdown.Tests;

public sealed class LadderFightTests
{
    const int Tries = 12;

    [Fact]
    public void Each_ladder_can_be_won_and_lost()
    {
        ConcurrentQueue<string> faults = [];
        Parallel.ForEach(Amount.Some(Road.Ladders(), sample: 7), new() { MaxDegreeOfParallelism = 3 }, ladder =>
        {
            string name = $"{(eTiers)ladder.Works}, {(eLadders)ladder.Ladder} of ladders.csv";
            void Begin() => Road.Fight(Road.At(ladder.Works, ladder.Ladder, -1));
            if (Duel.Fight(Begin, null) is { IsWon: true } or { IsOver: false })
                faults.Enqueue($"{name} is won by standing still");
            if (!Enumerable.Range(0, Tries).Any(seed => Duel.Fight(Begin, new FightBot(Skill.Expert, seed), seed).IsWon))
                faults.Enqueue($"{name} is never won, not even by an expert");
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults));
    }
}
