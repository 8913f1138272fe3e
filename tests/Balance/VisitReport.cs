using Zel.Match;

namespace Zel.Balance;

/// <summary>
/// How often the club of a played season is given each stamp of the legends, and how often the rarest wish for it comes true. For both it
/// picks the formation that does best.
/// </summary>
internal static class VisitReport
{
    private const int Fortnight = 14;

    public const int MatchesPerCup = 5;

    /// <param name="season">the folder in which it kept its worlds</param>
    public static void Print(string season, int count)
    {
        var evenings = Directory.GetDirectories(season).Order().ToArray();
        evenings = [.. evenings.Where((_, day) => (day + 1) % Fortnight == 0).Prepend(evenings[Math.Min(2, evenings.Length - 1)])];
        var stages = (
            from visit in LegendScheduleDataManager.AllData.DistinctBy(visit => visit.name)
            from circle in LegendCirclesDataManager.AllData.Where(circle => circle.legend_schedule_id == visit.id)
            from stage in LegendMissionsDataManager.AllData.Where(stage => stage.legend_circle_id == circle.id)
            select (Visit: visit, At: (circle.circle_number, stage.mission_number), Row: stage)).ToArray();
        var columns = evenings.AsParallel().AsOrdered().Select(world =>
        {
            using var club = new PlayedClub(world);
            return Array.ConvertAll(stages, stage => Try(club, stage.Visit, stage.At, count));
        }).ToArray();
        var names = evenings.Select(world => $"{Path.GetFileName(world),9}");
        Console.WriteLine($"{string.Concat(names)}   in percent: stamps, and the rarest wish");
        foreach (var (number, stage) in stages.Index())
        {
            var chances = Array.ConvertAll(columns, column => column[number]);
            var rarest = chances.OfType<Chance>().Select(chance => LegendMissionTypesDataManager.GetData(chance.Task)!.text).Distinct();
            var shares = chances.Select(chance => chance is null ? "        –" : $"{chance.Stamps,5:F0}{chance.Wish,4:F0}");
            Console.WriteLine($"{string.Concat(shares)}   {stage.Row.id,2} {stage.Row.description}: {string.Join(", ", rarest)}");
        }
    }

    /// <summary>Null for a stage that asks for a formation which the club doesn't know yet.</summary>
    private static Chance? Try(PlayedClub club, LegendScheduleData visit, (int Circle, int Stage) at, int count)
    {
        var dice = new Random(1);
        var tries = club.Choose(DeckLimit.OfLegendMission(LegendSide.Reach(visit, at)))
            .Select(eleven => Enumerable.Range(0, count).Select(_ => Play(club, eleven, visit, at, dice)).ToArray()).ToArray();
        if (tries is []) return null;
        var (task, wish) = tries[0][0].mission_id.Where(task => task != 0)
            .Select(task => (task, tries.Max(some => some.Share(record => record.result_id.Contains(task))))).MinBy(one => one.Item2);
        return new(tries.Max(some => some.Share(record => record.f_stamp)), task, wish);
    }

    private static LegendInfo Play(PlayedClub club, TeamData eleven, LegendScheduleData visit, (int Circle, int Stage) at, Random dice)
    {
        var legends = LegendSide.LineUp(visit, at, club.Men, dice);
        var record = ClientState.Current.Legend!;
        var match = Match.Play(club.LineUp(TheGame.MatchType.LegendMission, eleven), legends, dice);
        foreach (var chance in match.Chances) LegendMissionAtMatch.Note(record, chance);
        (record.user_score, record.opponent_score) = (match.Score.PlayerTeam.Goals.Count, match.Score.OpposingTeam.Goals.Count);
        record.CheckMissionSuccess();
        return record;
    }

    /// <summary>In percent.</summary>
    /// <param name="Task">the rarest</param>
    /// <param name="Wish">how often that comes true</param>
    private sealed record Chance(double Stamps, int Task, double Wish);
}
