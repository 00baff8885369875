using BenchmarkDotNet.Attributes;
using Clankdown.Art;
using Clankdown.Bot;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Benchmarks;

/// <summary>One step of a running fight, three against three, with its display, its skills and both minds. A fight that is over begins anew.</summary>
[InProcess]
[MemoryDiagnoser]
public class FightBenchmark
{
    App _app = null!;
    FightBot _bot = null!;

    [GlobalSetup]
    public void Begin()
    {
        _app = new App(new HeadlessHost());
        ArtContent.Register();
        Start();
    }

    [Benchmark]
    public void Step()
    {
        if (GameStateMachine.State is GameState.GameWon or GameState.GameLose)
            Start();
        _app.Step(_bot.Play());
    }

    [GlobalCleanup]
    public void End() => _app.Dispose();

    void Start()
    {
        _bot = new FightBot(Skill.Practised);
        new TrialFight { Tier = 5 }.Start();
        _app.Step();
        while (GameStateMachine.State != GameState.Fight_With_AI)
            _app.Step();
    }
}
