/*
 * Measures the correction of one legend club alone. Load prepares the input outside the measured
 * time: it sets up all tables first, since the schedule that fills the club is read from them.
 */
using BenchmarkDotNet.Attributes;
using Zel.DataBase;

namespace Zel.Benchmarks;

/// <summary>The correction of a legend club by 4,000 points. It may take two milliseconds.</summary>
[MemoryDiagnoser]
public class LegendBenchmark
{
    private readonly LegendCorrectionParam correction = new(new Random(1));
    private readonly LegendInfo info = new() { correctionValue = 4000 };
    private readonly LegendClubData club = new();

    [GlobalSetup]
    public void Load()
    {
        var day = new DateTime(2026, 1, 5);
        var content = new ContentTables(Repository.Content, day, "http://server");
        foreach (var table in DataDefine.AllManager) table.Setup(content.Render(table.DatabaseName, day), 1);
        LegendScheduleDataManager.AllData[0].SetUpLegendClubData(club);
    }

    /// <summary>
    /// Club and random generator are shared by all calls, so each one starts from the state the
    /// last one left.
    /// </summary>
    [Benchmark]
    public void Correct() => correction.SetLegendCorrectionParam(info, club, 1);
}
