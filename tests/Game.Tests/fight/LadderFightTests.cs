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
        Parallel.ForEach(Amount.Some([.. LadderFight.All()], sample: 7), new() { MaxDegreeOfParallelism = 3 }, place =>
        {
            if (Duel.Fight(place.Start, null) is { IsWon: true } or { IsOver: false })
                faults.Enqueue($"{place} is won by standing still");
            if (!Enumerable.Range(0, Tries).Any(seed => Duel.Fight(place.Start, new FightBot(Skill.Expert, seed), seed).IsWon))
                faults.Enqueue($"{place} is never won");
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults));
    }
}
