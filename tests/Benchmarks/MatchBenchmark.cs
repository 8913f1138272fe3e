/*
 * Measures one whole match between two computer clubs, without any display. Load sets up the
 * tables and then lines up clubs 1 and 2 from them; Play uses these same two teams for every
 * match.
 */
using BenchmarkDotNet.Attributes;
using Zel.DataBase;
using Zel.Match;

namespace Zel.Benchmarks;

/// <summary>A match from kick-off to the last chance, in numbers. It may take a millisecond.</summary>
[MemoryDiagnoser]
public class MatchBenchmark
{
    private readonly Random random = new(1);
    private Team home = null!, away = null!;

    [GlobalSetup]
    public void Load()
    {
        var day = new DateTime(2026, 1, 5);
        var content = new ContentTables(Repository.Content, day, "http://server");
        foreach (var table in DataDefine.AllManager) table.Setup(content.Render(table.DatabaseName, day), 1);
        (home, away) = (LineUp(1), LineUp(2));
    }

    [Benchmark]
    public int Play()
    {
        // The teams outlive a match, so energy is restored first; otherwise later matches would
        // begin with tired players and measure something else.
        foreach (var player in home.Starters.Concat(away.Starters)) player.ResetEnergy();
        var match = new MatchPlay(home, away, random);
        // The first half is played before the second, as operands run from left to right.
        // Returning the sum keeps the work from being optimised away.
        return match.PlayHalf(is2ndHalf: false).Length + match.PlayHalf(is2ndHalf: true).Length;
    }

    private static Team LineUp(int club) => Match.LineUp.LoadOpposingTeam(
        new Team
        {
            npcTeamSource = NpcClubDataManager.Get(club), SelectedFormationID = club,
            CoachSystem = new(TheGame.MatchType.OfficialLeague),
        }, 1);
}
