namespace Zel.Server;

/// <summary>Who stands above whom in a group.</summary>
internal static class GroupTable
{
    /// <summary>The clubs in their order at this moment; those without a rank stand last.</summary>
    public static List<Seat> Of(Work work, int group)
    {
        var seats = work.Sql.All<Seat>($"select * from cup_seats where group_id = {group}");
        if (seats[0].is_closed) return [.. Sort(seats, seat => seat.ranking > 0)];

        var members = seats.ToDictionary(seat => seat.user_id);
        foreach (var match in Fixtures.Of(work, group))
        {
            // What a player has played stays played when the clock is put back.
            var seat = members[match.user_id];
            if (!seat.is_computer || match.played_at <= work.Time) seat.Note(match.margin, match.played_at);
        }
        var least = work.Sql.Find<int>($"select least_games from cup_rounds where kind = {seats[0].kind} and round = {seats[0].round}");
        seats = [.. Sort(seats, seat => seat.Games >= least)];
        foreach (var (place, seat) in seats.TakeWhile(seat => seat.Games >= least).Index()) seat.ranking = place + 1;
        if (seats is [var alone]) alone.passed = CupResultBase.PASSED.WIN_BY_DEFAULT;
        return seats;
    }

    /// <summary>The groups of a round, in the order in which they were made.</summary>
    public static List<int> GroupsOf(Work work, int kind, int round) =>
        work.Sql.All<int>($"select id from cup_groups where kind = {kind} and round = {round} order by id");

    private static IEnumerable<Seat> Sort(List<Seat> seats, Func<Seat, bool> isRanked) =>
        seats.OrderByDescending(seat => (isRanked(seat), seat.Points, seat.goal_diff, seat.win, -seat.played_at, -seat.user_id));
}
