namespace Zel.Server;

/// <summary>The matches of open rounds. Each counts only for the club that played it.</summary>
internal static class Fixtures
{
    /// <summary>By how many goals computer-run clubs win, each as often as it happens.</summary>
    private static readonly int[] Margins = [1, 1, 1, 1, 1, 1, 2, 2, 2, 3];

    public static List<Fixture> Of(Work work, int group) => work.Sql.All<Fixture>($"select * from cup_matches where group_id = {group}");

    /// <summary>
    /// Decides at once all that the computer-run clubs of a new group will play. It shows as the round's hours pass, and each first match
    /// from the beginning: a player who has lost his own would lead a table in which nobody else has played.
    /// </summary>
    public static void Draw(Work work, CupRound round, int group, List<Club> clubs)
    {
        if (clubs.Count < 2) return;
        var (start, end) = (work.ToTime(round.Start), work.ToTime(round.End));
        foreach (var club in clubs)
        {
            var others = clubs.Where(other => other != club).ToArray();
            work.Dice.Shuffle(others);
            for (var match = 0; match < round.Matches; match++)
            {
                var other = others[match % others.Length];
                var margin = Math.Sign(LeagueTable.Play(club.power, other.power, work.Dice)) * Margins[work.Dice.Next(Margins.Length)];
                Write(work, group, club.id, other.id, margin, match == 0 ? start : work.Dice.NextInt64(start, end));
            }
        }
    }

    /// <summary>Whom a player meets next: by lot one of those he has met least. The lot is kept, so nobody can pick.</summary>
    public static Seat FindOpponent(Work work, Seat seat)
    {
        var others = GroupTable.Of(work, seat.group_id).FindAll(other => other.user_id != seat.user_id);
        if (others.Find(other => other.user_id == seat.opponent_id) is { } kept) return kept;
        var met = Of(work, seat.group_id).Where(match => match.user_id == seat.user_id).ToLookup(match => match.opponent_id);
        var drawn = others.MinBy(other => (met[other.user_id].Count(), work.Dice.Next()))!;
        Keep(work, seat, drawn.user_id);
        return drawn;
    }

    /// <summary>Counts a player's match against the opponent that was kept for him.</summary>
    public static void Book(Work work, Seat seat, int margin)
    {
        Write(work, seat.group_id, seat.user_id, seat.opponent_id, margin, work.Time);
        Keep(work, seat, 0);
    }

    private static void Keep(Work work, Seat seat, int opponent)
    {
        seat.opponent_id = opponent;
        work.Sql.Run($"update cup_seats set opponent_id = {opponent} where group_id = {seat.group_id} and user_id = {seat.user_id}");
    }

    private static void Write(Work work, int group, int userId, int opponent, int margin, long time) => work.Sql.Run(
        $"""
        insert into cup_matches (group_id, user_id, opponent_id, margin, played_at)
        values ({group}, {userId}, {opponent}, {margin}, {time})
        """);

    internal sealed class Fixture
    {
        public int user_id, opponent_id;

        /// <summary>Goals more than the opponent's.</summary>
        public int margin;
        public long played_at;
    }
}
