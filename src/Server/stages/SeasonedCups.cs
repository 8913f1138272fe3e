namespace Zel.Server;

/// <summary>The seasoned club has played in all cups since last week's, has seen their results, and is in the round that runs.</summary>
internal static class SeasonedCups
{
    private const int Days = 14, Hour = 3600, MatchesSoFar = 2;

    /// <summary>By how many goals it wins, match after match: enough to go through, and a poor final.</summary>
    private static readonly int[] Good = [2, 0, 1, 3, 1, -1, 1], Poor = [1, -1, 0, -2, -1];

    [Seasoning]
    private static void Play(Work work, Club club)
    {
        var (since, box) = (work.Now.AddDays(-Days), work.Sql.Find<long>($"select ifnull(max(id), 0) from box"));
        var rounds = CupKind.Day.Rounds.Concat(CupKind.Night.Rounds)
            .Where(round => round.Admits(club.level) && round.Start > since && round.HasBegun(work));
        foreach (var round in rounds)
        {
            if (round.HasEnded(work)) PlayWhole(work, club, round);
            else if (round.Kind == CupKind.Day) Begin(work, club, round);
        }
        work.Sql.Run($"update cup_seats set result_viewed = is_closed where user_id = {club.id}");
        // What it won there is among its belongings by now.
        work.Sql.Run($"delete from box where id > {box}");
    }

    private static void PlayWhole(Work work, Club club, CupRound round)
    {
        var (end, closing) = (work.At(work.ToTime(round.End)), new Closing(round.Kind.Number, round.Id));
        if (round.NeedsDeck) Teams.Save(work, Teams.Find(work, club.id)!, TeamKind.Cup, round.Cup);
        PlaySome(end.At(end.Time - (2 * Hour)), club, round, round.Matches);
        work.Sql.Run($"delete from teams where user_id = {club.id} and kind = {TeamKind.Cup} and number = {round.Cup}");
        if (Agenda.Find(work, closing) == null) return;
        Agenda.Drop(work, closing);
        closing.Do(end);
    }

    private static void Begin(Work work, Club club, CupRound round)
    {
        PlaySome(work, club, round, MatchesSoFar);
        club.notified_cup_schedule_id = round.Id;
    }

    private static void PlaySome(Work work, Club club, CupRound round, int matches)
    {
        new Seating(work, round).Welcome(club);
        if (Seats.Find(work, club.id, round) is not { IsWalkover: false } seat) return;
        var margins = round.HasEmblems ? Poor : Good;
        for (var match = 0; match < matches; match++)
        {
            Fixtures.FindOpponent(work, seat);
            Fixtures.Book(work, seat, margins[match % margins.Length]);
        }
    }
}
