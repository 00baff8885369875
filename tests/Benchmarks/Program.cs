using BenchmarkDotNet.Running;
using Clankdown.Benchmarks;

// "steps [SEED]" measures what each step of a fight costs. All other arguments go to BenchmarkDotNet.
if (args is ["steps", .. var seed])
    FightSteps.Measure(seed is [var number] ? int.Parse(number) : 0);
else
    BenchmarkSwitcher.FromAssembly(typeof(StepBenchmark).Assembly).Run(args);
