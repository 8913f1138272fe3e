using BenchmarkDotNet.Running;
using Zel.Benchmarks;

// "tables" measures a start of the game once, as players have it; everything else goes to the benchmarks.
if (args is ["tables"]) TableRuns.Measure();
else BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
