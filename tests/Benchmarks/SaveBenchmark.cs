using BenchmarkDotNet.Attributes;
using Clankdown.Engine;

namespace Clankdown.Benchmarks;

/// <summary>One change of a value with a whole career's worth of others beside it.</summary>
[InProcess]
[MemoryDiagnoser]
public class SaveBenchmark
{
    App _app = null!;
    int _gold;

    [GlobalSetup]
    public void Fill()
    {
        _app = new App(new HeadlessHost());
        for (int i = 0; i < 500; i++)
            Prefs.Set($"record {i}", new string('x', i % 200));
    }

    [Benchmark]
    public void Set()
    {
        Prefs.Set("gold", ++_gold);
        Prefs.CatchUp();
    }

    [GlobalCleanup]
    public void End() => _app.Dispose();
}
