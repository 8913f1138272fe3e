using System.Diagnostics;
using System.Globalization;

namespace Zel.Desktop;

/// <summary>Measures frames and sums them up in a few lines.</summary>
internal sealed class Statistics
{
    /// <summary>The first frames load things and say nothing about the others.</summary>
    private const int WarmUp = 30;

    private readonly List<float> whole = [], own = [];
    private readonly List<long> allocated = [];
    private long start, ownTime, memory;
    private int frames, draws;

    public void BeginFrame()
    {
        memory = GC.GetAllocatedBytesForCurrentThread();
        start = Stopwatch.GetTimestamp();
    }

    /// <summary>All work of the engine is done; from now on it is the graphics driver's time.</summary>
    public void BeginDrawing() => ownTime = Stopwatch.GetTimestamp() - start;

    public void EndFrame(int draws)
    {
        if (++frames <= WarmUp) return;
        whole.Add(Milliseconds(Stopwatch.GetTimestamp() - start));
        own.Add(Milliseconds(ownTime));
        allocated.Add(GC.GetAllocatedBytesForCurrentThread() - memory);
        this.draws = draws;
    }

    public override string ToString()
    {
        if (whole.Count == 0) return "stats: the run was too short";
        using var process = Process.GetCurrentProcess();
        return string.Create(CultureInfo.InvariantCulture, $"""
            frame: {Share(whole, .5f):F1} ms median, {Share(whole, .95f):F1} ms at 95 % of {whole.Count} frames
            engine: {Share(own, .5f):F2} ms median, {Share(own, .95f):F2} ms at 95 %
            draw calls: {draws}
            memory: {process.WorkingSet64 >> 20} MB, {Share(allocated, .5f)} bytes allocated a frame (median)
            """);
    }

    private static float Milliseconds(long ticks) => ticks * 1000f / Stopwatch.Frequency;

    private static T Share<T>(List<T> values, float share) => values.Order().ElementAt((int)((values.Count - 1) * share));
}
