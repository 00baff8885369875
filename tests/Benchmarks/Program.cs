using BenchmarkDotNet.Running;
using Clankdown.Benchmarks;

// "steps [SEED]" measures what each step of a fight costs. All other arguments go to BenchmarkDotNet; the exit code is 0 if all that was asked for has run.
if (args is ["steps", .. var seed])
{
    FightSteps.Measure(seed is [var number] ? int.Parse(number) : 0);
    return 0;
}
return BenchmarkSwitcher.FromAssembly(typeof(StepBenchmark).Assembly).Run(args).All(summary => summary.Reports.Length > 0 && summary.Reports.All(report => report.Success)) ? 0 : 1;
