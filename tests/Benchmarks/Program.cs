using BenchmarkDotNet.Running;
using Clankdown.Benchmarks;

BenchmarkSwitcher.FromAssembly(typeof(StepBenchmark).Assembly).Run(args);
