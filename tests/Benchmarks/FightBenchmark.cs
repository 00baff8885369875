using BenchmarkDotNet.Attributes;
using Clankdown.Bot;
using Clankdown.Game;

namespace Clankdown.Benchmarks;

/// <summary>A whole fight without a window, from the loading of its arena to the victory. It is to run 100 times as fast as on the screen.</summary>
[InProcess]
[MemoryDiagnoser]
public class FightBenchmark
{
    [Benchmark]
    public Duel Fight() => Duel.Fight(new TrialFight { Tier = 5 }, new FightBot(Skill.Practised));
}
