using BenchmarkDotNet.Running;
using Zel.Benchmarks;

if (args is ["tables"]) TableRuns.Measure();
else BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
